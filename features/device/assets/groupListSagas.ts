// The group list is read twice side by side: the plain answer is quick, the one with alert levels complete.
import { cancelled, put } from 'typed-redux-saga';
import { isPassing } from '@/core/api/failures';
import { resultsOf } from '@/core/api/shape';
import type { fewNewsMissed } from '@/core/channels/missedNews';
import { oneTry, quickTriesMs, type Tries, tryAgain } from '@/core/api/retry';
import { httpGet } from '@/core/api/verbs';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { isReload, reloading, type StoreAction } from '@/core/reducer';
import { growingPauses } from '@/core/sagas/inquiry';
import { safeSaga } from '@/core/sagas/safeSaga';
import { DeviceAndGroupListActions as Actions, MergedAssetListActions } from './actions';
import { AssetListProgressIds, GroupListActionTypes as Types } from './actionTypes';
import { deepestGroupLevel } from '@/core/records/groupPaths';
import { listedGroupShape } from '@/core/records/shapes';
import type { DeviceGroupRecord } from '@/core/records/group';
import { selectState } from '@/core/store';
import { selectAlertLevelStatus } from './selectors';
import { putGroups } from './news';
import type { ListAnswer } from './types';

type GroupListRequest = ReturnType<typeof Actions.getGroupList | typeof Actions.refreshGroupList>;

export const quickTries: Tries = { count: 3, withinMs: quickTriesMs };

/** Whoever waits is told of a failure after a few tries; one that nobody hears of is followed by others anyway. */
export const triesOf = (request: StoreAction): Tries => (isReload(request) ? oneTry : quickTries);

const fetchGroups = async (
  request: GroupListRequest,
  withAlertLevels: boolean,
): Promise<ListAnswer<DeviceGroupRecord>> => {
  const query = `max_depth=${deepestGroupLevel}&alarm_status=${withAlertLevels}&last_connected=true`;
  const answer = await tryAgain(triesOf(request), () => httpGet(`orgs/${request.slug}/device_groups?${query}`));
  return { results: resultsOf(answer, listedGroupShape) };
};

/** An answer that comes after its organisation was left is dropped. */
export const outdatedBy = [MergedAssetListActions.assetListReset.type];

const endProgress = () => put(removeProgressFor(AssetListProgressIds.groupList));

function* readPlainList(request: GroupListRequest) {
  if (request.type === Types.FETCH_LIST_PROGRESS) yield* put(showProgressFor(AssetListProgressIds.groupList));
  try {
    yield* putGroups(async () => Actions.handleGroupListSuccess(await fetchGroups(request, false)));
    yield* endProgress();
  } finally {
    // When the organisation is left, this run is cancelled, and no other may follow that removes the spinner.
    if (yield* cancelled()) yield* endProgress();
  }
}

export const plainGroupListSaga = safeSaga(readPlainList, {
  outdatedBy,
  showAPIErrorToast: true,
  apiErrorToastPrefixMessage: 'Failed to fetch asset groups',
  *onError(error) {
    yield* put(Actions.handleGroupListFailure(error));
    yield* endProgress();
  },
});

function* readListWithAlertLevels(request: GroupListRequest) {
  yield* putGroups(async () => Actions.handleGroupListWithExtraDataSuccess(await fetchGroups(request, true)));
  yield* endProgress();
}

export const alertLevelGroupListSaga = safeSaga(readListWithAlertLevels, {
  outdatedBy,
  showAPIErrorToast: true,
  apiErrorToastPrefixMessage: 'Failed to fetch asset alert severity levels',
  *onError(error) {
    yield* put(Actions.handleGroupListWithExtraDataFailure(error));
  },
});

/** An answer that is still awaited is as new as another one would be. */
function* readAgain({ slug }: ReturnType<typeof fewNewsMissed>) {
  const { pause } = growingPauses();
  while ((yield* selectState(selectAlertLevelStatus)) === 'SUCCESS') {
    try {
      return yield* readListWithAlertLevels(reloading(Actions.refreshGroupList(slug)));
    } catch (error) {
      if (!isPassing(error)) throw error;
    }
    yield* pause();
  }
}

/** Nobody has asked for it: a failure leaves what is shown and isn't told, but groups don't keep old colours for it. */
export const readAlertLevelsAgain = safeSaga(readAgain, { outdatedBy });
