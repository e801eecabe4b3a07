import { useMemo } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { isSuborg } from '@/core/utils/orgs';
import { selectOrgs, selectSubOrgList } from '@/features/organisation/public';
import { selectOrgDetails } from '../selectors';
import { orgLabelsOf, orgTreeOf, type OrgNode } from './orgChoices';

const nothing: OrgNode[] = [];

/** What the organisation pickers of this screen know of the current organisation. */
export const useOrgChoices = () => {
  const { slug = '' } = useSlugContext();
  const { subOrgList } = useAppSelector(selectSubOrgList);
  const currentName = useAppSelector(state => selectOrgs(state).find(org => org.slug === slug)?.name);
  const { status, orgDetails } = useAppSelector(selectOrgDetails);
  const tree = useMemo(
    () => (status === 'SUCCESS' && orgDetails ? orgTreeOf(orgDetails) : nothing),
    [status, orgDetails],
  );
  const labels = useMemo(() => orgLabelsOf(subOrgList, slug, currentName), [subOrgList, slug, currentName]);
  return { slug, currentName, tree, labels, isInSubOrg: isSuborg(subOrgList, slug) };
};
