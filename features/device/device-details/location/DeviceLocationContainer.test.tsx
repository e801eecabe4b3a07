import { act, fireEvent, screen } from '@testing-library/react-native';
import type { MapPaneProps } from '@/core/phone/map.types';
import { DeviceSettingsAction, deviceDetailsActions as Details } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import { sampleDevice } from '@/test/sampleSite';
import { DeviceLocationContainer } from './DeviceLocationContainer';
import { locationTestIds as ids } from './testIds';

/**
 * Props of the latest render. Jest lets a mock factory use an outer variable only if its name
 * starts with "mock".
 */
let mockMap: MapPaneProps;
jest.mock('@/core/phone/map', () => ({
  MapPane: (props: MapPaneProps) => {
    mockMap = props;
    return null;
  },
}));

/**
 * A request and its answer; the request takes the old record away first.
 */
const read = (lat: number) => [
  Details.fetchDeviceDetails('acme', 1),
  Details.deviceDetailsSuccess(sampleDevice(1, '', { location: { lat, long: 8 } })),
];

it('a marker that is being moved stays while the sensor is read anew, and its own place is saved', () => {
  const { dispatch, dispatched } = renderInApp(<DeviceLocationContainer />, {
    before: read(50),
    slug: { slug: 'acme' },
  });
  const readAnew = (lat: number) => act(() => read(lat).forEach(dispatch));
  readAnew(51);
  expect(mockMap.marker.latitude).toBe(51);

  act(() => mockMap.onMarkerDrop({ latitude: 52, longitude: 9 }));
  readAnew(51);
  expect(mockMap.marker).toMatchObject({ latitude: 52, longitude: 9 });
  fireEvent.press(screen.getByTestId(ids.BTN_CONFIRM));
  const location = { lat: 52, long: 9 };
  // The marker was dragged from 51, the place last read, so that is sent as the earlier one, not
  // the 50 of the start.
  const before = { location: { lat: 51, long: 8 } };
  expect(dispatched.at(-1)).toEqual(
    DeviceSettingsAction.updateDeviceSettings({ location, before, slug: 'acme', id: 1, isShowProgress: true }),
  );

  act(() => mockMap.onMarkerDrop({ latitude: 53, longitude: 9 }));
  fireEvent.press(screen.getByTestId(ids.BTN_CANCEL));
  // Cancelling leads to 51, the last place in a record. The confirmed 52 was sent but never read
  // back.
  expect(mockMap.marker.latitude).toBe(51);
});

it('a place that the cloud refuses is taken back', () => {
  const { dispatch, dispatched } = renderInApp(<DeviceLocationContainer />, {
    before: read(50),
    slug: { slug: 'acme' },
  });
  act(() => mockMap.onMarkerDrop({ latitude: 52, longitude: 9 }));
  fireEvent.press(screen.getByTestId(ids.BTN_CONFIRM));
  expect(mockMap.marker.latitude).toBe(52);
  const { payload } = dispatched.at(-1) as ReturnType<typeof DeviceSettingsAction.updateDeviceSettings>;
  // The failure carries the request itself, by which the screen knows that its own change was
  // refused.
  act(() => dispatch(DeviceSettingsAction.updateDeviceSettingsFailure(payload, 'No')));
  expect(mockMap.marker.latitude).toBe(50);
});
