// Makes the cloud know the sensor as one that may be set up.
import { deprovisionDevice, registerDevice, verifyUnprovisioned } from '../cloud/requests';
import { step } from '../step';
import { DeviceRegisterationCheckerActions as actions, type DeviceRegistrationParams } from './actions';

const registrationRecord = (serial_number: string, hardware_type: string) => ({
  hardware_type,
  sku_id: '000-000-001',
  serial_number,
  date_of_production: Math.floor(Date.now() / 1000),
  factory_test_results: {},
  firmware_details: {},
  flash_data_checksums: {},
  sim_card_details: {},
});

function* prepare({ slug, serialNumber, deviceType }: DeviceRegistrationParams) {
  console.info('Checking if the device is a valid un-provisioned device');
  const known = yield* verifyUnprovisioned({ slug, serial_number: serialNumber });
  if (!known?.is_registered) {
    console.info('Device serial number not register to cloud, registering the device first');
    yield* registerDevice({ slug, reqObj: registrationRecord(serialNumber, deviceType) });
  }
  if (!known?.is_provisioned) return;
  console.info('Already cloud provisioned device, so deprovisioning the device first');
  yield* deprovisionDevice({ slug, reqObj: { device_serial: serialNumber } });
}

export const checkDeviceRegistration = (params: DeviceRegistrationParams) =>
  step({
    begins: actions.initiateCheckDeviceRegistration(params),
    work: () => prepare(params),
    succeeds: () => actions.deviceRegistrationCheckerSuccess(),
    fails: ({ message }) => actions.deviceRegistrationCheckerFailure(message),
  });
