// Which alarms a visit of the list asks for.
import { AlertKey } from '@/core/records/alertKeys';
import { isWithinPath } from '@/core/records/groupPaths';
import { defaultTimeStampRange } from '@/core/utils/dates';
import type { AssetListNode } from '@/features/device/assets/public';
import type { AlarmFilters } from '../list/filters';
import type { AlarmedAsset, AlarmVisit } from '../routes';

export type VisitFilters = Pick<AlarmFilters, 'severities' | 'tsRange' | 'deviceIds' | 'statuses' | 'ids'>;

/** "path=" names nothing and counts as absent. */
const listOf = (text?: string): string[] => (text ? text.split(',') : []);

/** An empty list would stand for every sensor; no sensor has this id. */
const orNone = (ids: readonly number[]): readonly number[] => (ids.length > 0 ? ids : [0]);

const timeOf = (text: string | undefined, otherwise: number): number =>
  text && Number.isFinite(Number(text)) ? Number(text) : otherwise;

const filtersOfLink = (query: Readonly<Record<string, string>>): Omit<VisitFilters, 'ids'> => ({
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
  const ids = [...own.filter(id => id !== null), ...below.map(({ id }) => id)].map(Number);
  return orNone([...new Set(ids)]);
};

/** Nothing for a visit that asks for nothing, or for an asset that isn't known. */
export const filtersOfVisit = (visit: AlarmVisit, nodes: readonly AssetListNode[]): VisitFilters | undefined => {
  const { universalLinkingOtherInfo: query, deviceOrGroupData, assetName, severity, otherFeatureRedirection } = visit;
  const start: VisitFilters = {
    severities: [],
    tsRange: defaultTimeStampRange,
    deviceIds: [],
    statuses: [],
    ids: otherFeatureRedirection?.alarmIds ?? [],
  };
  if (query && Object.keys(query).length > 0) return { ...start, ...filtersOfLink(query) };
  if ((deviceOrGroupData && Object.keys(deviceOrGroupData).length > 0) || assetName) {
    const asset = (assetName && nodes.find(({ name }) => name === assetName)) || deviceOrGroupData;
    if (!asset) return undefined;
    const level = asset.is_group ? undefined : asset[visit.alertKey ?? AlertKey.DEFAULT];
    const wanted = severity ?? level;
    return { ...start, severities: wanted ? [wanted] : [], deviceIds: sensorsOf(asset, nodes) };
  }
  return otherFeatureRedirection ? start : undefined;
};
