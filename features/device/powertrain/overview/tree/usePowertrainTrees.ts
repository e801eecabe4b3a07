import { useMemo } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { getOrgSubOrgNameFromUUID } from '@/core/utils/orgs';
import { useSelectedOrgName } from '@/features/device/asset-status/views';
import { selectAssetList } from '@/features/device/assets/public';
import { selectSubOrgList } from '@/features/organisation/public';
import { buildTrees, type PowertrainTrees } from './buildTrees';

const noTrees: PowertrainTrees = { ALERT_ALL: [], ALERT_FATAL: [], ALERT_ERROR: [], ALERT_NONE: [] };

export const usePowertrainTrees = (): PowertrainTrees => {
  const { slug } = useSlugContext();
  const assets = useAppSelector(selectAssetList);
  const subOrgs = useAppSelector(state => selectSubOrgList(state).subOrgList);
  const orgName = useSelectedOrgName();
  return useMemo(
    () => (slug ? buildTrees(assets, uuid => getOrgSubOrgNameFromUUID(uuid, subOrgs, slug, orgName)) : noTrees),
    [slug, assets, subOrgs, orgName],
  );
};
