import { all, call, put, takeLatest } from 'typed-redux-saga';
import { watchProvisionDeviceHandlerSaga } from '../completion/saga';
import { watchCreateDeviceHandlerSaga } from '../creation/saga';
import { watchLinkTypeSubmoduleSaga } from '../linkType/saga';
import { watchDeviceRegistrationCheckerSaga } from '../registration/saga';
import { watchRequestProvisionDeviceHandlerSaga } from '../requestProvision/saga';
import { watchDeviceValidityCheckerSaga } from '../validity/saga';
import { WiFiSubmoduleActions } from '../wifi/actions';
import { watchWiFiSubmoduleSaga } from '../wifi/saga';
import { ProvisionMasterControllerActions as actions } from './actions';
import { reportFailure } from './failureReport';
import { run } from './run';

const { startProvisionMasterController, provisionMasterControllerFailure, resetProvisionMasterController } = actions;

type Step = ReturnType<
  | typeof startProvisionMasterController
  | typeof provisionMasterControllerFailure
  | typeof resetProvisionMasterController
>;

function* controller(step: Step) {
  if (step.type === startProvisionMasterController.type) yield* run(step);
  else if (step.type === provisionMasterControllerFailure.type) yield* reportFailure(step);
  else yield* put(WiFiSubmoduleActions.resetWiFiSubmodule());
}

/** One watcher for the three: a failure ends the run that it came from, and a reset ends the report of a failure. */
export function* watchProvisioningMasterControllerSaga() {
  yield* takeLatest(
    [startProvisionMasterController.type, resetProvisionMasterController.type, provisionMasterControllerFailure.type],
    controller,
  );
}

export function* modularizedProvisioningSaga() {
  yield* all([
    call(watchProvisioningMasterControllerSaga),
    call(watchDeviceValidityCheckerSaga),
    call(watchDeviceRegistrationCheckerSaga),
    call(watchWiFiSubmoduleSaga),
    call(watchLinkTypeSubmoduleSaga),
    call(watchCreateDeviceHandlerSaga),
    call(watchRequestProvisionDeviceHandlerSaga),
    call(watchProvisionDeviceHandlerSaga),
  ]);
}
