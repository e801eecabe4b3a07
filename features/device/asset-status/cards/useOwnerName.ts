import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { getOrgSubOrgNameFromUUID } from '@/core/utils/orgs';
import { getSelectedOrgName, selectOrgSelector, selectSubOrgList } from '@/features/organisation/public';

/** The name of the organisation on screen, as its selector shows it. */
export const useSelectedOrgName = (): string => {
  const { status, selectedOrg } = useAppSelector(selectOrgSelector);
  return getSelectedOrgName(status, selectedOrg?.name);
};

/** Who owns an asset; nothing when that is the organisation on screen. */
export const useOwnerName = (suborgUUID?: string): string | null | undefined => {
  const { slug } = useSlugContext();
  const subOrgs = useAppSelector(state => selectSubOrgList(state).subOrgList);
  return getOrgSubOrgNameFromUUID(suborgUUID, subOrgs, slug, useSelectedOrgName());
};
