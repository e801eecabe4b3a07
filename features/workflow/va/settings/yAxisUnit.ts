// The amplitude unit of cloud analyses. The cloud keeps it for the user, and answers in it.
import { put, type SagaGenerator } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { answerOf } from '../requests/answering';
import { VAUserUnitChangeActions } from '../requests/userUnitChange';
import { getVAUserUnitsState } from '../selectors';
import type { VASettingKey } from '../types';

const { vaUserUnitChange, vaserUnitChangeSuccess, vaUserUnitChangeFailure } = VAUserUnitChangeActions;
const { vaSettingApplied } = VAMasterControllerActions;

/** True when the cloud has taken the unit over. */
export function* setYAxisUnitAndHandleResponse(slug: string, userUnit: string): SagaGenerator<boolean> {
  yield* put(vaUserUnitChange({ slug, userUnit, isDebounced: true }));
  const answer = yield* answerOf([vaserUnitChangeSuccess, vaUserUnitChangeFailure]);
  if (answer.type === vaserUnitChangeSuccess.type) return true;
  yield* handleErrorAndWarning({
    title: 'Failed to set y-axis unit',
    message: answer.error,
    errorType: 'global',
    displayType: 'toast',
    toastType: 'error',
  });
  return false;
}

const isUnitChanging = () => selectState(state => getVAUserUnitsState(state).changingTo !== undefined);

/** A new unit counts as applied only when the cloud has it. */
export function* markApplied(keys: readonly VASettingKey[]) {
  yield* put(vaSettingApplied((yield* isUnitChanging()) ? keys.filter(key => key !== 'yAxisUnit') : keys));
}

/**
 * Comes before each question for amplitudes: asked earlier, they would come in the old unit under the name of the new
 * one. False when the cloud refused the unit.
 */
export function* waitForUnit(): SagaGenerator<boolean> {
  if (!(yield* isUnitChanging())) return true;
  while (yield* isUnitChanging()) {
    const answer = yield* answerOf([vaserUnitChangeSuccess, vaUserUnitChangeFailure]);
    if (answer.type === vaUserUnitChangeFailure.type) return false;
  }
  yield* put(vaSettingApplied(['yAxisUnit']));
  return true;
}
