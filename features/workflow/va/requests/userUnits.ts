// The amplitude units that the user may choose from, and the one that the cloud keeps for them.
import { call, put } from 'typed-redux-saga';
import { due, list, recordOf, text } from '@/core/api/shape';
import { failureText } from '@/core/utils/serverMessage';
import { httpGet } from '@/core/api/verbs';
import { describeError } from '@/core/logging/describeError';
import { type FetchStatus, reducerOf } from '@/core/reducer';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';
import { requestPrefix } from '../constants';
import { VAUserUnitChangeActions } from './userUnitChange';

interface UserUnits {
  units: readonly string[];
  user_unit: string;
}

const name = `${requestPrefix}FETCH_VA_USER_UNITS`;

export const VAUserUnitActions = {
  getVAUserUnit: action(`${name}_PROGRESS`, (payload: { slug: string }) => ({ payload })),
  getVAUserUnitSuccess: action(`${name}_SUCCESS`, (response: UserUnits) => ({ response })),
  getVAUserUnitFailure: action(`${name}_FAILURE`, (error: string) => ({ error })),
  resetVAUserUnitState: action(`${name}_RESET_STATE`),
};
const Actions = VAUserUnitActions;

export interface VAUserUnitsState {
  status: FetchStatus;
  vaUserUnits: readonly string[];
  /** The unit in which the cloud answers when a request names none. */
  currentSetUnit: string;
  /** A new unit that the cloud has not taken over yet. */
  changingTo?: string;
  /** Raised with each new unit. If it changes during a request, nobody knows in which unit the answer came. */
  changeCount: number;
  error?: string | null;
}

const initial: VAUserUnitsState = { status: 'INIT', vaUserUnits: [], currentSetUnit: '', changeCount: 0 };

export const vaUserUnitsReducer = reducerOf(initial, on => {
  on(Actions.getVAUserUnit, state => ({ ...state, status: 'PROGRESS' }));
  on(Actions.getVAUserUnitSuccess, ({ changingTo, changeCount, currentSetUnit }, { response }) => ({
    status: 'SUCCESS',
    changingTo,
    changeCount: response.user_unit === currentSetUnit ? changeCount : changeCount + 1,
    vaUserUnits: response.units,
    currentSetUnit: response.user_unit,
  }));
  on(Actions.getVAUserUnitFailure, (state, { error }) => ({ ...state, status: 'ERROR', error }));
  on(Actions.resetVAUserUnitState, () => initial);

  on(VAUserUnitChangeActions.vaUserUnitChange, (state, { payload }) => ({ ...state, changingTo: payload.userUnit }));
  on(VAUserUnitChangeActions.vaserUnitChangeSuccess, ({ changingTo, ...state }) => ({
    ...state,
    changeCount: state.changeCount + 1,
    currentSetUnit: changingTo ?? state.currentSetUnit,
  }));
  on(VAUserUnitChangeActions.vaUserUnitChangeFailure, state => ({ ...state, changingTo: undefined }));
});

/** Who has never chosen a unit may have none yet; the cloud then answers in its own. */
const unitsOfUser = { units: due(list(text), []), user_unit: due(text, '') };

const getUnits = async (slug: string): Promise<UserUnits> =>
  recordOf(await httpGet(`orgs/${slug}/users/units`), unitsOfUser);

export const { ask: askForUserUnits } = question({
  asks: Actions.getVAUserUnit,
  answers: Actions.getVAUserUnitSuccess,
  fails: Actions.getVAUserUnitFailure,
  send: ({ payload }) => getUnits(payload.slug),
  tells: error => failureText(error, 'fetching user units'),
});

/** The same user may have chosen another unit on another phone, or one whose answer never came. */
export function* readUnitAgain(slug: string) {
  try {
    yield* put(Actions.getVAUserUnitSuccess(yield* call(getUnits, slug)));
  } catch (error) {
    console.warn('The unit could not be read again, the last known one stays', describeError(error));
  }
}
