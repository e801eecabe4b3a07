/*
 * Turns the assets in the store into one tree for each filter. The groups are picked out first and
 * keep their identity while only sensors change, so the costly building runs again only for new
 * groups, owners or organisation names.
 */
import { useMemo, useState } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { getOrgSubOrgNameFromUUID } from '@/core/utils/orgs';
import { useSelectedOrgName } from '@/features/device/asset-status/views';
import { type GroupNode, selectAssetList } from '@/features/device/assets/public';
import { selectSubOrgList } from '@/features/organisation/public';
import { buildTrees, groupsIn, type PowertrainTrees } from './buildTrees';

const noTrees: PowertrainTrees = { ALERT_ALL: [], ALERT_FATAL: [], ALERT_ERROR: [], ALERT_NONE: [] };

const useGroups = () => {
  const assets = useAppSelector(selectAssetList);
  const [kept, keep] = useState<readonly GroupNode[]>([]);
  const groups = useMemo(() => groupsIn(assets, kept), [assets, kept]);
  // Sets state while drawing, so React draws again at once. It ends there: compared with the list
  // just kept, groupsIn returns that same list.
  if (groups !== kept) keep(groups);
  return groups;
};

export const usePowertrainTrees = (): PowertrainTrees => {
  const { slug } = useSlugContext();
  const groups = useGroups();
  const subOrgs = useAppSelector(state => selectSubOrgList(state).subOrgList);
  const orgName = useSelectedOrgName();
  return useMemo(
    () => (slug ? buildTrees(groups, uuid => getOrgSubOrgNameFromUUID(uuid, subOrgs, slug, orgName)) : noTrees),
    [slug, groups, subOrgs, orgName],
  );
};
