// Makes the cloud know the sensor as one that may be set up.
import { put, takeLatest } from 'typed-redux-saga';
import {
  DeprovisionDeviceActions as Deprovision,
  RegisterDeviceSerialActions as Register,
  ValidUnprovisionedDeviceActions as Verify,
} from '../cloud/actions';
import { ask } from '../cloud/answers';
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

export function* checkIsValidUnprovisionDevice(slug: string, serial_number: string) {
  return yield* ask(
    Verify.checkIsValidUnprovisionDevice({ slug, serial_number }),
    Verify.handleValidUnprovisionDeviceSuccess,
    Verify.handleValidUnprovisionDeviceFailure,
  );
}

export function* registerDevice(slug: string, serial_number: string, hardware_type: string) {
  return yield* ask(
    Register.registerDevice({ slug, reqObj: registrationRecord(serial_number, hardware_type) }),
    Register.handleRegisterDeviceSuccess,
    Register.handleRegisterDeviceFailure,
  );
}

export function* deprovisionDevice(slug: string, device_serial: string) {
  return yield* ask(
    Deprovision.deprovisionDevice({ slug, reqObj: { device_serial } }),
    Deprovision.handleDeprovisionDeviceSuccess,
    Deprovision.handleDeprovisionDeviceFailure,
  );
}

/** Returns why it failed, if it did. */
function* prepare({ slug, serialNumber, deviceType }: DeviceRegistrationParams) {
  console.info('Checking if the device is a valid un-provisioned device');
  const verified = yield* checkIsValidUnprovisionDevice(slug, serialNumber);
  if (verified.type === Verify.handleValidUnprovisionDeviceFailure.type) return verified.error;
  const { is_registered: isRegistered, is_provisioned: isProvisioned } = verified.response ?? {};
  if (!isRegistered) {
    console.info('Device serial number not register to cloud, registering the device first');
    const registered = yield* registerDevice(slug, serialNumber, deviceType);
    if (registered.type === Register.handleRegisterDeviceFailure.type) return registered.error;
  }
  if (!isProvisioned) return undefined;
  console.info('Already cloud provisioned device, so deprovisioning the device first');
  const deprovisioned = yield* deprovisionDevice(slug, serialNumber);
  return deprovisioned.type === Deprovision.handleDeprovisionDeviceFailure.type ? deprovisioned.error : undefined;
}

export function* deviceRegistrationChecker(params: ReturnType<typeof actions.initiateCheckDeviceRegistration>) {
  const error = yield* prepare(params);
  if (error !== undefined) console.warn('Device registration failed:', error);
  yield* put(
    error === undefined ? actions.deviceRegistrationCheckerSuccess() : actions.deviceRegistrationCheckerFailure(error),
  );
}

export function* watchDeviceRegistrationCheckerSaga() {
  yield* takeLatest(actions.initiateCheckDeviceRegistration.type, deviceRegistrationChecker);
}
