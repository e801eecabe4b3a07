// Watchers of the session, the organisations and their settings.
import { watchAddFCMTokenRequest, watchDeleteFCMTokenRequest } from '@/core/channels/store';
import {
  acceptInviteSaga,
  authProviderSaga,
  configureSagas,
  loginSagas,
  registerSagas,
  verificationSagas,
  watchForgotPasswordSubmitSaga,
} from '@/features/auth/store';
import {
  resendUserInviteWatching,
  watchAlertBillingUpdateSaga,
  watchBlockUser,
  watchChangeRole,
  watchFetchOrphanGroupsSaga,
  watchFetchUsers,
  watchGetFeatureConfig,
  watchInviteUser,
  watchOrgUpdate,
  watchRemoveUser,
  watchRemoveUserFromSubOrgSaga,
  watchRolesList,
  watchSetGroupToUserSaga,
  watchSetUserToGroupSaga,
  watchUsersGroupListSaga,
} from '@/features/org-settings/store';
import {
  watchCreateOrgRequest,
  watchCreateSubOrgRequest,
  watchOrganisationListSaga,
  watchOrgSelectorSaga,
  watchSubOrganisationListSaga,
} from '@/features/organisation/store';
import { sideBySide } from './sideBySide';

export const authSagas = sideBySide(
  configureSagas,
  loginSagas,
  registerSagas,
  verificationSagas,
  watchAddFCMTokenRequest,
  watchDeleteFCMTokenRequest,
  acceptInviteSaga,
  authProviderSaga,
  watchForgotPasswordSubmitSaga,
);

export const watchOrganisationSaga = sideBySide(
  watchOrganisationListSaga,
  watchSubOrganisationListSaga,
  watchOrgSelectorSaga,
  watchCreateOrgRequest,
  watchCreateSubOrgRequest,
);

const watchUsersList = sideBySide(
  watchBlockUser,
  watchChangeRole,
  watchFetchUsers,
  watchRemoveUser,
  resendUserInviteWatching,
  watchRemoveUserFromSubOrgSaga,
);

const watchUsersSaga = sideBySide(
  watchUsersList,
  watchRolesList,
  watchInviteUser,
  watchAlertBillingUpdateSaga,
  watchUsersGroupListSaga,
  watchSetGroupToUserSaga,
);

export const watchOrgSettingsSaga = sideBySide(
  watchOrgUpdate,
  watchUsersSaga,
  watchFetchOrphanGroupsSaga,
  watchSetUserToGroupSaga,
  watchGetFeatureConfig,
);
