// Asks again for what every screen needs and none could ask for itself, such as the features of the organisation.
import { useEffect, useRef } from 'react';
import { useCurrentStackDetails } from '@/components/hooks';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { type RootState, useAppSelector, useAppStore } from '@/core/store';
import { MergedAssetListActions, selectAssetListStatus } from '@/features/device/assets/public';
import { GetDeviceTypeActions } from '@/features/device/records/public';
import { selectSubOrgList, selectUserSelf, SubOrgListActions, UserSelfActions } from '@/features/organisation/public';

const loads = [
  [UserSelfActions.fetchSelf, selectUserSelf],
  [SubOrgListActions.fetchSubOrgList, selectSubOrgList],
  [GetDeviceTypeActions.getDeviceTypes, (state: RootState) => state.features.devices.deviceType],
] as const;

/** A role may be refused some of them for good, and each refusal shows an error. */
const maxTries = 3;

export const useUnreadOrganisationData = () => {
  const { slug } = useSlugContext();
  const store = useAppStore();
  const { name: stack } = useCurrentStackDetails();
  // Once the assets are there, the cloud answers again.
  const hasAssets = useAppSelector(selectAssetListStatus) === 'SUCCESS';
  const tries = useRef(new Map<string, number>());
  useEffect(() => {
    if (!slug) return;
    const state = store.getState();
    const failed = loads.filter(([, select]) => select(state).status === 'ERROR');
    // Without the whole list a search finds only the sensors of levels that were opened.
    const areAssetsUnread = selectAssetListStatus(state) === 'ERROR';
    const tried = tries.current.get(slug) ?? 0;
    tries.current.set(slug, failed.length > 0 || areAssetsUnread ? tried + 1 : 0);
    if (tried >= maxTries) return;
    for (const [load] of failed) store.dispatch(reloading(load(slug)));
    if (areAssetsUnread) store.dispatch(MergedAssetListActions.assetListRefresh(slug));
  }, [store, slug, stack, hasAssets]);
};
