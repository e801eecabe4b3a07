import { act, fireEvent, screen } from '@testing-library/react-native';
import { GetDeviceNarrowbandActions as Narrowbands } from '@/features/device/records/public';
import { renderInApp } from '@/test/render';
import { SensorNarrowbands } from './SensorNarrowbands';

const told = (name: string) =>
  Narrowbands.getDeviceNarrowbandListSuccess([
    { raw_datapoint_type: 'SNS_ACC_X_AXIS', narrowband_config: [{ name, alerts: { alert_low: 1 } }] },
  ]);

it('a row that the list uses again for another band is closed', () => {
  const { dispatch } = renderInApp(<SensorNarrowbands />, { before: [told('1X, X')] });
  const areLevelsShown = () => screen.queryByText('Low') !== null;
  expect(areLevelsShown()).toBe(false);
  fireEvent.press(screen.getByTestId('NARROWBAND/0'));
  expect(areLevelsShown()).toBe(true);
  act(() => dispatch(told('2X, X')));
  expect(areLevelsShown()).toBe(false);
});
