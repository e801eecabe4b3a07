// Which alarms a visit of the list asks for.
import { AlertKey } from '@/core/records/alertKeys';
import { isWithinPath } from '@/core/records/groupPaths';
import { defaultTimeStampRange } from '@/core/utils/dates';
import type { AssetListNode } from '@/features/device/assets/public';
import { type AlarmFilters, allClearedAlarmFiltersValue } from '../list/filters';
import type { AlarmedAsset, AlarmVisit } from '../routes';

/** "path=" names nothing and counts as absent. */
const listOf = (text?: string): string[] => (text ? text.split(',') : []);

/** An empty list would stand for every sensor; no sensor has this id. */
const orNone = (ids: readonly number[]): readonly number[] => (ids.length > 0 ? ids : [0]);

const timeOf = (text: string | undefined, otherwise: number): number =>
  text && Number.isFinite(Number(text)) ? Number(text) : otherwise;

const filtersOfLink = (query: Readonly<Record<string, string>>): Partial<AlarmFilters> => ({
  severities: listOf(query.severity),
  deviceIds: query.path ? orNone(listOf(query.path).map(Number).filter(Number.isFinite)) : [],
  statuses: listOf(query.state),
  tsRange: {
    startTS: timeOf(query.start, defaultTimeStampRange.startTS),
    endTS: timeOf(query.end, defaultTimeStampRange.endTS),
  },
});

/**
 * `device_ids` of a group only names the sensors directly in it. Its severity also covers the groups below, so their
 * sensors are added.
 */
const sensorsOf = (asset: AlarmedAsset, nodes: readonly AssetListNode[]): readonly number[] => {
  if (!asset.is_group) return [Number(asset.id)];
  const { fq_dg_path: path, device_ids: own = [] } = asset;
  const below = path ? nodes.filter(node => !node.is_group && isWithinPath(node.fq_dg_path ?? '', path)) : [];
  return [...own.filter(id => id !== null), ...below.map(({ id }) => id)].map(Number);
};

/**
 * Tables know a machine by its name, and some by an id, which tells assets of one name apart. Where it doesn't, none of
 * them is left out; sensors only count where no group has that name.
 */
const assetsOf = (
  { deviceOrGroupData, assetName, assetId }: AlarmVisit,
  nodes: readonly AssetListNode[],
): readonly AlarmedAsset[] | undefined => {
  if (deviceOrGroupData && Object.keys(deviceOrGroupData).length > 0) return [deviceOrGroupData];
  if (!assetName) return undefined;
  const named = nodes.filter(({ name }) => name === assetName);
  const groups = named.filter(node => node.is_group);
  const isMeant = ({ id, powertrain_id }: AlarmedAsset) => assetId === Number(id) || assetId === powertrain_id;
  const exact = assetId === undefined ? [] : groups.filter(isMeant);
  return [exact, groups, named].find(found => found.length > 0) ?? [];
};

/**
 * Nothing for a visit that asks for nothing: the list stays as it was left. Any other begins afresh, and an asset that is
 * gone has no alarms.
 */
export const filtersOfVisit = (visit: AlarmVisit, nodes: readonly AssetListNode[]): AlarmFilters | undefined => {
  const { universalLinkingOtherInfo: query, severity, alertKey = AlertKey.DEFAULT, otherFeatureRedirection } = visit;
  const start = { ...allClearedAlarmFiltersValue, ids: otherFeatureRedirection?.alarmIds ?? [] };
  if (query) return { ...start, ...filtersOfLink(query) };
  const assets = assetsOf(visit, nodes);
  if (assets) {
    const [asset] = assets;
    const wanted = severity ?? (asset?.is_group ? undefined : asset?.[alertKey]);
    const deviceIds = orNone([...new Set(assets.flatMap(one => sensorsOf(one, nodes)))]);
    return { ...start, severities: wanted ? [wanted] : [], deviceIds };
  }
  return otherFeatureRedirection ? start : undefined;
};
