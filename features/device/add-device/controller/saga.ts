import { all, call, put, takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/sagas/safeSaga';
import { WiFiSubmoduleActions } from '../wifi/actions';
import { watchWiFiSubmoduleSaga } from '../wifi/saga';
import { ProvisionMasterControllerActions as actions } from './actions';
import { reportFailure } from './failureReport';
import { setUp } from './setUp';

const { startProvisionMasterController, provisionMasterControllerFailure, resetProvisionMasterController } = actions;

type Step = ReturnType<
  | typeof startProvisionMasterController
  | typeof provisionMasterControllerFailure
  | typeof resetProvisionMasterController
>;

function* controller(step: Step) {
  if (step.type === startProvisionMasterController.type) yield* setUp(step);
  else if (step.type === provisionMasterControllerFailure.type) yield* reportFailure(step);
  else yield* put(WiFiSubmoduleActions.resetWiFiSubmodule());
}

/**
 * One watcher for all three actions, so that each ends what the last one started: a failure ends its run, a reset ends
 * the report of a failure.
 */
export function* watchProvisioningMasterControllerSaga() {
  // Where all workflows had to start anew, nobody works on the last set-up any more, and links would wait for its end.
  yield* put(resetProvisionMasterController());
  yield* takeLatest(
    [startProvisionMasterController.type, resetProvisionMasterController.type, provisionMasterControllerFailure.type],
    safeSaga(controller),
  );
}

export function* modularizedProvisioningSaga() {
  yield* all([call(watchProvisioningMasterControllerSaga), call(watchWiFiSubmoduleSaga)]);
}
