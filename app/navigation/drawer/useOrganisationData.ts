// Loads what every screen of an organisation needs, and empties it before the next one's arrives.
import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { organisationLeft } from '@/core/sagas/resetTypes';
import { useAppDispatch } from '@/core/store';
import { getSelfEmailId } from '@/core/identity/ownEmail';
import { MergedAssetListActions } from '@/features/device/assets/public';
import { GetDeviceTypeActions, GetFirmwareListActions } from '@/features/device/records/public';
import {
  FetchUsersActions,
  GetFeatureConfigActions,
  OrgUpdateActions,
  RoleListActions,
} from '@/features/org-settings/public';
import { SubOrgListActions, UserSelfActions } from '@/features/organisation/public';

const noteAccount = async (slug: string) => {
  const email = await getSelfEmailId().catch(() => undefined);
  VTBugsnag.addMetadata(VTBugsnag.accountDetails, { slug, email: email ?? '' });
};

export const organisationLoads = [
  FetchUsersActions.getUsersList,
  UserSelfActions.fetchSelf,
  RoleListActions.fetchRoles,
  SubOrgListActions.fetchSubOrgList,
  MergedAssetListActions.assetListFetch,
  GetDeviceTypeActions.getDeviceTypes,
  GetFeatureConfigActions.fetchOrgFeatureConfig,
];

const resets = [
  FetchUsersActions.resetUserList,
  MergedAssetListActions.assetListReset,
  // Loaded by their screens, but left behind they would offer what the last organisation has.
  OrgUpdateActions.orgDetailsReset,
  GetFirmwareListActions.resetFetchFirmware,
];

export const useOrganisationData = () => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!slug) return;
    console.info(`Slug changed to: ${slug}`);
    void noteAccount(slug);
    for (const load of organisationLoads) dispatch(load(slug));
    return () => {
      dispatch(organisationLeft());
      for (const reset of resets) dispatch(reset());
    };
  }, [slug, dispatch]);
};
