/*
 * Finds the UUID for a slug with the selected organisation and its suborganisations; undefined
 * while no organisation is selected.
 */
import { useAppSelector } from '@/core/store';
import { getOrgUUIDBySlug } from '@/core/utils/orgs';
import { selectSelectedOrg, selectSubOrgs } from './account';

export const useGetOrgUUIDBySlug = (slug: string | undefined): string | undefined => {
  const selectedOrg = useAppSelector(selectSelectedOrg);
  const subOrgs = useAppSelector(selectSubOrgs);
  return selectedOrg ? getOrgUUIDBySlug(slug, subOrgs, selectedOrg) : undefined;
};
