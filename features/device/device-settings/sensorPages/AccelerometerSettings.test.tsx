import { act, fireEvent, screen } from '@testing-library/react-native';
import { eventDeviceOrientationUpdate, nativeEventEmitter } from '@/core/config/events';
import { AccessControl } from '@/core/identity/rights';
import { DEVICE, DEVICE_PROFILE } from '@/core/identity/rightNames';
import { renderInApp } from '@/test/render';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { sampleEntry, sampleProfile } from '@/test/sampleProfile';
import { AccelerometerSettings } from './AccelerometerSettings';

const axis = (letter: string, name: string, odr: number) => ({
  name: `${name} ${odr}`,
  datapoint_type: `SNS_ACC_${letter}_AXIS_1`,
  odr,
  enable: odr === 100,
  no_of_readings: 2,
});
const mounted = (x: string, y: string, z: string) =>
  sampleProfile({
    sensors: [
      sampleEntry(
        'SNS_ACCELEROMETER',
        {},
        [25600, 3200, 100].flatMap(odr => [axis('X', x, odr), axis('Y', y, odr), axis('Z', z, odr)]),
      ),
    ],
  });

const navigation = { navigate: jest.fn(), goBack: jest.fn() };

const open = (...permissions: string[]) =>
  renderInApp(
    <AccessControl value={{ permissions, setPermissions: () => {} }}>
      <AccelerometerSettings navigation={navigation} testID="ACC" />
    </AccessControl>,
    { before: [Actions.copySensorSettings(mounted('Axial', 'Horizontal', 'Vertical'))] },
  );

it('names the datapoints after a chosen orientation, which stays chosen with its machine', () => {
  const { dispatched } = open(DEVICE_PROFILE.UPDATE);
  const choose = (isOfSettings?: boolean) => {
    const chosen = { id: '5.3', machineType: 'Reciprocating Machine', isOfSettings } as const;
    act(() => nativeEventEmitter.emit(eventDeviceOrientationUpdate, chosen));
  };
  // Another sensor gets its photos in a screen that lies over this one.
  choose();
  expect(dispatched).toEqual([]);
  choose(true);
  const [entry] = mounted('Vertical', 'Horizontal', 'Axial').profile_objects.sensor_configuration;
  expect(dispatched).toEqual([Actions.updateDeviceOrientationInProfile(entry!)]);
  expect(screen.getByText('Orientation 5: Z=Axial, Y=Horizontal, X=Vertical')).toBeTruthy();
  fireEvent.press(screen.getByTestId('ACC/ORIENTATION'));
  expect(navigation.navigate).toHaveBeenCalledWith('ProvisionDeviceStackNavigator', {
    screen: 'DeviceOrientationScreen',
    params: { deviceOrientation: { id: '5.1', machineType: 'Reciprocating Machine' }, isOfSettings: true },
  });
});

it('opens each field to those who may change it, slow rates first', () => {
  open(DEVICE_PROFILE.UPDATE, DEVICE.ODR_SAMPLES_UPDATE);
  const isLocked = (id: string) => screen.getByTestId(`ACC/${id}`).props.accessibilityState?.disabled === true;
  expect(['SELECT_G_RANGE', 'SELECT_SAMPLE_COUNT', 'ORIENTATION', 'ODR/100/READINGS'].map(isLocked)).toEqual([
    false,
    false,
    false,
    true,
  ]);
  expect(screen.getAllByRole('checkbox').map(({ props }) => props['aria-label'] ?? props.accessibilityLabel)).toEqual([
    'ACC/ODR/100',
    'ACC/ODR/3200',
    'ACC/ODR/25600',
  ]);
});
