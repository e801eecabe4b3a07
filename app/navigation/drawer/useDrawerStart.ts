// What the signed-in app does at its start and whenever the organisation changes, in this order.
import { useChatReset } from './useChatReset';
import { useDefaultProfile } from './useDefaultProfile';
import { useOrganisationChoice } from './useOrganisationChoice';
import { useOrganisationData } from './useOrganisationData';
import { useOrganisationList } from './useOrganisationList';
import { useOrganisationRefresh } from './useOrganisationRefresh';
import { useReviewAccount } from './useReviewAccount';
import { useRolePermissions } from './useRolePermissions';

export const useDrawerStart = () => {
  useReviewAccount();
  useDefaultProfile();
  useOrganisationData();
  useChatReset();
  useRolePermissions();
  useOrganisationList();
  useOrganisationChoice();
  useOrganisationRefresh();
};
