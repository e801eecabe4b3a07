/*
 * Loads the device profiles and creates a device in the cloud, each as a step that ties its work
 * to the actions for its beginning, success and failure. The profiles come first, since the form
 * is filled in with them; creation may then run several times, once for each submitted form.
 */
import { put, take } from 'typed-redux-saga';
import { GetDeviceProfilesActions as Profiles } from '@/features/device/records/public';
import { createDevice } from '../cloud/requests';
import { SetUpFailure, step } from '../step';
import { CreateDeviceHandlerActions as actions, type CreateDeviceParams, type DeviceProfilesParams } from './actions';

type Answer = ReturnType<typeof Profiles.getDeviceProfilesSuccess | typeof Profiles.getDeviceProfilesFailure>;

/** The form for a new device reads them from the store. */
function* loadProfiles({ slug, deviceType }: DeviceProfilesParams) {
  yield* put(Profiles.getDeviceProfiles({ slug, device_type: deviceType }));
  const answer = yield* take<Answer>([Profiles.getDeviceProfilesSuccess.type, Profiles.getDeviceProfilesFailure.type]);
  // The failure arrives as an ordinary action, so it has to be thrown: otherwise the step would
  // count as a success.
  if (answer.type === Profiles.getDeviceProfilesFailure.type) throw new SetUpFailure(answer.error);
}

export const getDeviceProfiles = (params: DeviceProfilesParams) =>
  step({
    begins: actions.initGetDeviceProfiles(params),
    work: () => loadProfiles(params),
    succeeds: () => actions.createDeviceHandlerGetDeviceProfilesSuccess(),
    fails: ({ message }) => actions.createDeviceHandlerGetDeviceProfilesError(message),
  });

export const createNewDevice = (params: CreateDeviceParams) =>
  step({
    begins: actions.initCreateDeviceHandler(params),
    // Renames the cloud's fields to those of LinkResult, which the success action takes as they
    // are.
    *work() {
      const { id: deviceId, org_uuid: orgUUID } = yield* createDevice(params);
      return { deviceId, orgUUID };
    },
    succeeds: actions.createDeviceHandlerSuccess,
    fails: ({ message }) => actions.createDeviceHandlerFailure(message),
  });
