import { put, takeLatest } from 'typed-redux-saga';
import { GetDeviceProfilesActions as Profiles } from '@/features/device/records/public';
import { CreateDeviceActions } from '../cloud/actions';
import { ask } from '../cloud/answers';
import { CreateDeviceHandlerActions as actions, type CreateDeviceParams } from './actions';

function* findProfiles({ slug, deviceType }: ReturnType<typeof actions.initGetDeviceProfiles>) {
  const answer = yield* ask(
    Profiles.getDeviceProfiles({ slug, device_type: deviceType }),
    Profiles.getDeviceProfilesSuccess,
    Profiles.getDeviceProfilesFailure,
  );
  if (answer.type === Profiles.getDeviceProfilesSuccess.type) {
    yield* put(actions.createDeviceHandlerGetDeviceProfilesSuccess());
    return;
  }
  console.warn('Create device handler failure: device profile get failure', answer.error);
  yield* put(actions.createDeviceHandlerGetDeviceProfilesError(answer.error));
}

function* createDevice({ slug, data }: CreateDeviceParams) {
  const answer = yield* ask(
    CreateDeviceActions.createDevice({ slug, data }),
    CreateDeviceActions.handleCreateDeviceSuccess,
    CreateDeviceActions.handleCreateDeviceFailure,
  );
  if (answer.type === CreateDeviceActions.handleCreateDeviceFailure.type) {
    yield* put(actions.createDeviceHandlerFailure(answer.error));
    return;
  }
  const { id: deviceId, org_uuid: orgUUID } = answer.payload ?? {};
  yield* put(actions.createDeviceHandlerSuccess({ deviceId, orgUUID }));
}

type Request = ReturnType<typeof actions.initGetDeviceProfiles | typeof actions.initCreateDeviceHandler>;

export function* createDeviceHandlerSaga(request: Request) {
  if (request.type === actions.initGetDeviceProfiles.type) yield* findProfiles(request);
  else yield* createDevice(request);
}

export function* watchCreateDeviceHandlerSaga() {
  yield* takeLatest(
    [actions.initGetDeviceProfiles.type, actions.initCreateDeviceHandler.type],
    createDeviceHandlerSaga,
  );
}
