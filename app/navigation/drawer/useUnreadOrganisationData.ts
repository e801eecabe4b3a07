// Asks again for what every screen needs and none could ask for itself, such as the features of the organisation.
import { useEffect } from 'react';
import { useCurrentStackDetails } from '@/components/hooks';
import { useSlugContext } from '@/core/contexts';
import { type FetchStatus, reloading } from '@/core/reducer';
import { type RootState, useAppSelector, useAppStore } from '@/core/store';
import { selectAssetListStatus } from '@/features/device/assets/public';
import { GetDeviceTypeActions } from '@/features/device/records/public';
import {
  GetFeatureConfigActions,
  RoleListActions,
  selectFeatureConfig,
  selectRolesList,
} from '@/features/org-settings/public';
import { selectSubOrgList, selectUserSelf, SubOrgListActions, UserSelfActions } from '@/features/organisation/public';

const loads = [
  [UserSelfActions.fetchSelf, selectUserSelf],
  [RoleListActions.fetchRoles, selectRolesList],
  [SubOrgListActions.fetchSubOrgList, selectSubOrgList],
  [GetDeviceTypeActions.getDeviceTypes, (state: RootState) => state.features.devices.deviceType],
  [GetFeatureConfigActions.fetchOrgFeatureConfig, selectFeatureConfig],
] as const;

export const useUnreadOrganisationData = () => {
  const { slug } = useSlugContext();
  const store = useAppStore();
  const { name: stack } = useCurrentStackDetails();
  // Once the assets are there, the cloud answers again.
  const hasAssets = useAppSelector(selectAssetListStatus) === 'SUCCESS';
  useEffect(() => {
    if (!slug) return;
    for (const [load, select] of loads) {
      const { status }: { status: FetchStatus } = select(store.getState());
      if (status === 'ERROR') store.dispatch(reloading(load(slug)));
    }
  }, [store, slug, stack, hasAssets]);
};
