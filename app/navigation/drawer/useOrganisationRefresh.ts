// Reads the start's data again, under what is shown, when the cloud told of changes that nobody here heard.
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSlugContext } from '@/core/contexts';
import { reloading } from '@/core/reducer';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { MergedAssetListActions, selectAssetList } from '@/features/device/assets/public';
import { allODREnabledProfileDetailsActions } from '@/features/device/records/public';
import { OrgListActions } from '@/features/organisation/public';
import { organisationLoads } from './useOrganisationData';

export const useOrganisationRefresh = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  // Whatever became of the last request: a first load would empty the list.
  const hasAssets = useAppSelector(state => selectAssetList(state).length > 0);
  const read = () => {
    const { assetListFetch, assetListRefresh } = MergedAssetListActions;
    dispatch(reloading(allODREnabledProfileDetailsActions.allODREnabledProfileDetailsProgress()));
    dispatch(reloading(OrgListActions.fetchOrgList()));
    if (!slug) return;
    for (const request of organisationLoads) {
      // The asset list has a refresh of its own.
      if (request === assetListFetch) dispatch((hasAssets ? assetListRefresh : assetListFetch)(slug));
      else dispatch(reloading(request(slug)));
    }
  };
  // Every screen reads these data, whichever is on top.
  useReadAgain(read, true);
};
