// The amplitude unit of cloud analyses. The cloud keeps it for the user, and answers in it unless a request names one.
import { all, call, put, take, type SagaGenerator } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { VAMasterControllerActions } from '../controller/actions';
import { handleErrorAndWarning } from '../controller/errorPresenter';
import { askForUnitChange, VAUserUnitChangeActions } from '../requests/userUnitChange';
import { readUnitAgain } from '../requests/userUnits';
import { getVAQSettingsState, getVAUserUnitsState } from '../selectors';

/**
 * Stores the unit in the cloud and returns whether that succeeded. Charts on screen don't change: each keeps the unit
 * of its own data.
 */
export function* setYAxisUnitAndHandleResponse(slug: string, userUnit: string): SagaGenerator<boolean> {
  const answer = yield* call(askForUnitChange, slug, userUnit);
  if (!answer) return false;
  if (answer.error === undefined) return true;
  yield* handleErrorAndWarning({
    title: 'Failed to set y-axis unit',
    message: answer.error,
    errorType: 'non_blocking',
    displayType: 'toast',
    toastType: 'error',
  });
  yield* call(readUnitAgain, slug);
  return false;
}

/** Returns from a refused unit to the one that the cloud holds, unless the user has chosen yet another one. */
export function* leaveUnit(refused: string) {
  const { currentSetUnit, changingTo } = yield* selectState(getVAUserUnitsState);
  const { yAxisUnit } = yield* selectState(getVAQSettingsState);
  if (yAxisUnit !== refused || changingTo !== undefined) return;
  const { modifyVASetting, vaSettingRevertModify } = VAMasterControllerActions;
  yield* put(currentSetUnit ? modifyVASetting('yAxisUnit', currentSetUnit) : vaSettingRevertModify(['yAxisUnit']));
}

/** Waits until the cloud has taken over what was chosen, also in an analysis that was left a moment ago. */
export function* settledUnit() {
  const { vaserUnitChangeSuccess, vaUserUnitChangeFailure } = VAUserUnitChangeActions;
  while ((yield* selectState(getVAUserUnitsState)).changingTo !== undefined) {
    yield* take([vaserUnitChangeSuccess.type, vaUserUnitChangeFailure.type]);
  }
  return yield* selectState(getVAUserUnitsState);
}

/**
 * Asks for amplitudes that can't be had in a unit of one's choice, and returns them with the unit in which they came. The
 * user may have chosen another one here or on another phone: then it asks again.
 */
export function* askInUnitOfUser<Answer>(
  slug: string,
  ask: () => SagaGenerator<Answer>,
): SagaGenerator<{ answer: Answer; yAxisUnit: string | null }> {
  while (true) {
    const { changeCount, currentSetUnit } = yield* call(settledUnit);
    const { answer } = yield* all({ answer: call(ask), unit: call(readUnitAgain, slug) });
    if ((yield* call(settledUnit)).changeCount !== changeCount) continue;
    const { yAxisUnit } = yield* selectState(getVAQSettingsState);
    return { answer, yAxisUnit: currentSetUnit || yAxisUnit };
  }
}
