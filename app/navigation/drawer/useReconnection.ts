// What changed while the network was away was told to nobody here: the start's data are read again, under what is shown.
import { useEffect, useState } from 'react';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { MergedAssetListActions, selectAssetListStatus } from '@/features/device/assets/public';
import { allODREnabledProfileDetailsActions } from '@/features/device/records/public';
import { OrgListActions } from '@/features/organisation/public';
import { organisationLoads } from './useOrganisationData';

/** Counts how often the phone came back online. */
const useReturns = (): number => {
  const status = useInternetStatus();
  const [{ returns, wasAway }, set] = useState({ returns: 0, wasAway: false });
  if (status === 'offline' && !wasAway) set({ returns, wasAway: true });
  if (status === 'online' && wasAway) set({ returns: returns + 1, wasAway: false });
  return returns;
};

export const useReconnection = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const hasAssets = useAppSelector(selectAssetListStatus) === 'SUCCESS';
  const returns = useReturns();
  const load = useLatestRef(() => {
    const { assetListFetch, assetListRefresh } = MergedAssetListActions;
    dispatch(reloading(allODREnabledProfileDetailsActions.allODREnabledProfileDetailsProgress()));
    dispatch(reloading(OrgListActions.fetchOrgList()));
    if (!slug) return;
    for (const request of organisationLoads) {
      // The asset list has a refresh of its own.
      if (request === assetListFetch) dispatch((hasAssets ? assetListRefresh : assetListFetch)(slug));
      else dispatch(reloading(request(slug)));
    }
  });
  useEffect(() => {
    if (returns > 0) load.current();
  }, [returns, load]);
};
