// The first steps of every run: is this a sensor that may be set up, and does the cloud know it?
import { ask } from '../cloud/answers';
import { factoryResetDevice } from '../messages/messages';
import { DeviceRegisterationCheckerActions as Registration } from '../registration/actions';
import { DeviceValidityCheckerActions as Validity } from '../validity/actions';
import type { StartProvMasterControllerParams } from './actions';
import { handleDeviceType } from './deviceTypes';
import { defaultFailureTitle, fail } from './fail';

export function* findTypeUUID({ slug, deviceTypeFromDevice }: StartProvMasterControllerParams) {
  const types = yield* handleDeviceType(slug);
  console.info('Get device type result is successful, proceeding');
  const uuid = types.find(({ name }) => name === deviceTypeFromDevice)?.uuid;
  if (uuid) return uuid;
  console.warn(`The cloud knows no type ${deviceTypeFromDevice}`);
  return yield* fail('Sensor type not supported', 'Please try again.');
}

export function* checkValidity(params: StartProvMasterControllerParams, deviceTypeUUIDFromDevice: string) {
  console.info('Initiating 1. Device validity checker module');
  const { deviceTypeFromDevice, provisionLinkType } = params;
  const { serialNumberFromSettingsState, deviceTypeUUIDFromSoftDeviceInfo } = params;
  const answer = yield* ask(
    Validity.checkDeviceValidity({
      deviceTypeFromDevice,
      deviceTypeUUIDFromDevice,
      provisionLinkType,
      serialNumberFromSettingsState,
      deviceTypeUUIDFromSoftDeviceInfo,
    }),
    Validity.deviceValidityCheckSuccess,
    Validity.deviceValidityCheckFailure,
  );
  if (answer.type === Validity.deviceValidityCheckFailure.type)
    return yield* fail(answer.errorTitle ?? defaultFailureTitle(provisionLinkType), answer.errorMessage);
  console.info('Device is valid, proceeding to next module');
  if (answer.serialNumber) return answer;
  console.warn('The sensor told no serial number');
  return yield* fail('Invalid sensor serial number', factoryResetDevice);
}

export function* checkRegistration(
  { slug, provisionLinkType }: StartProvMasterControllerParams,
  serialNumber: string,
  deviceType: string,
) {
  if (!deviceType) yield* fail('Invalid sensor type', factoryResetDevice);
  console.info('Initiating 2. Device Registration checker module');
  const answer = yield* ask(
    Registration.initiateCheckDeviceRegistration({ slug, serialNumber, deviceType }),
    Registration.deviceRegistrationCheckerSuccess,
    Registration.deviceRegistrationCheckerFailure,
  );
  if (answer.type === Registration.deviceRegistrationCheckerFailure.type)
    yield* fail(defaultFailureTitle(provisionLinkType), answer.error);
  console.info('Device registration checker done, proceeding to next module');
}
