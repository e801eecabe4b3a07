// The first steps of every run: is this a sensor that may be set up, and does the cloud know it?
import { factoryResetDevice } from '../messages/messages';
import { checkDeviceRegistration } from '../registration/saga';
import { SetUpFailure, WrongSensor } from '../step';
import { checkDeviceValidity } from '../validity/saga';
import type { StartProvMasterControllerParams } from './actions';
import { handleDeviceType } from './deviceTypes';

/**
 * Translates the name that the sensor advertises into the cloud's uuid for that type, which
 * checkValidity then needs.
 */
export function* findTypeUUID({ slug, deviceTypeFromDevice }: StartProvMasterControllerParams) {
  const types = yield* handleDeviceType(slug);
  console.info('Get device type result is successful, proceeding');
  // Names must be equal as a whole and in case: Korvi1 does not find Korvi1C.
  const uuid = types.find(({ name }) => name === deviceTypeFromDevice)?.uuid;
  if (uuid) return uuid;
  console.warn(`The cloud knows no type ${deviceTypeFromDevice}`);
  // A WrongSensor rather than a plain SetUpFailure, as another try with this same sensor would
  // meet the same unknown type.
  throw new WrongSensor('Please try again.', 'Sensor type not supported');
}

/**
 * Gives back what the sensor told about itself, with a serial number that is certain to be filled
 * in.
 */
export function* checkValidity(params: StartProvMasterControllerParams, deviceTypeUUIDFromDevice: string) {
  console.info('Initiating 1. Device validity checker module');
  const { deviceTypeFromDevice, provisionLinkType } = params;
  const { serialNumberFromSettingsState, deviceTypeUUIDFromSoftDeviceInfo, softDeviceId } = params;
  const sensor = yield* checkDeviceValidity({
    deviceTypeFromDevice,
    deviceTypeUUIDFromDevice,
    provisionLinkType,
    serialNumberFromSettingsState,
    deviceTypeUUIDFromSoftDeviceInfo,
    softDeviceId,
  });
  console.info('Device is valid, proceeding to next module');
  // An empty serial number is refused like a missing one, because the registration check that
  // follows looks the sensor up by it.
  if (sensor.serialNumber) return sensor;
  console.warn('The sensor told no serial number');
  throw new SetUpFailure(factoryResetDevice, 'Invalid sensor serial number');
}

/**
 * Returns nothing: coming back without an error means that the check has passed. An empty type
 * fails before the registration check begins.
 */
export function* checkRegistration(slug: string, serialNumber: string, deviceType: string) {
  if (!deviceType) throw new SetUpFailure(factoryResetDevice, 'Invalid sensor type');
  console.info('Initiating 2. Device Registration checker module');
  yield* checkDeviceRegistration({ slug, serialNumber, deviceType });
  console.info('Device registration checker done, proceeding to next module');
}
