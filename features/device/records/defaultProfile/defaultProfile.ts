// The published profile with every rate switched on, which live mode gives to a sensor.
import { RequestError } from '@/core/api/requestError';
import { withTimeLimit } from '@/core/api/timeLimit';
import { settings } from '@/core/config/settings';
import { question } from '@/core/sagas/cloud';
import { action, madeBy } from '@/core/sagas/operation';

export const allODREnabledProfileDetailsActions = {
  allODREnabledProfileDetailsProgress: action('FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_PROGRESS'),
  allODREnabledProfileDetailsSuccess: action(
    'FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_SUCCESS',
    (payload: object | null) => ({ payload }),
  ),
  allODREnabledProfileDetailsFailure: action(
    'FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_FAILURE',
    (payload: unknown) => ({ payload }),
  ),
  resetState: action('FEATURES/DEVICE-PROFILE/ALL_ODR_ENABLED_PROFILE_RESET_STATE', () => ({ payload: false })),
};
const Actions = allODREnabledProfileDetailsActions;

/** A public file outside the cloud's services: it is asked for without the user's token. */
const getPublishedProfile = async (signal: AbortSignal): Promise<object | null> => {
  const answer = await fetch(settings.ALL_ODR_ENABLED_PROFILE_API_URL, { signal }).catch((error: unknown) => {
    throw new RequestError(String(error));
  });
  const { status } = answer;
  if (!answer.ok)
    throw new RequestError(`The default profile was answered with status ${status}`, { status, data: {} });
  const text = await answer.text();
  return text === '' ? null : (JSON.parse(text) as object | null);
};

const published = question({
  asks: Actions.allODREnabledProfileDetailsProgress,
  answers: Actions.allODREnabledProfileDetailsSuccess,
  fails: madeBy(Actions.allODREnabledProfileDetailsFailure, (_told: string, _request: unknown, error: unknown) =>
    Actions.allODREnabledProfileDetailsFailure(error),
  ),
  forgets: Actions.resetState,
  send: () => withTimeLimit(getPublishedProfile),
});

export enum AllODREnabledProfileStatus {
  INIT,
  FETCHING_DETAILS,
  READY,
  ERROR,
}

interface AllODREnabledProfileState {
  status: AllODREnabledProfileStatus;
  /** In the form that a sensor is sent; an empty list until there is one. */
  allODREnabledProfileDetails: object | null;
}

export const watchAllODREnabledProfileSaga = published.watch;
export const allODREnabledProfileReducer = published.slice<AllODREnabledProfileState>(
  { status: AllODREnabledProfileStatus.INIT, allODREnabledProfileDetails: [] },
  ({ payload }) => ({ allODREnabledProfileDetails: payload }),
);
