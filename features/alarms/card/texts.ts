// What an open card says in words.
import { type AlarmStatus, alarmStatusModifyTypeDescriptionMap } from '@/core/records/alarm';
import { isNumberArray } from '@/core/utils/lists';
import { timeDifference } from '@/core/utils/durations';
import { getGroupNameArrayFromFQDGPath } from '@/core/records/groupPaths';
import { dummyOrgSlug } from '@/core/utils/orgs';

/** How long ago an alarm was changed; empty for one that was never changed. */
export const getAgoTimeText = (seconds: number | null | undefined, nowMs = Date.now()): string =>
  seconds ? timeDifference(nowMs, seconds * 1000) : '';

export const lastChangeText = (status: AlarmStatus, userName: string, seconds?: number | null): string => {
  const isNamed = status !== 'NEW' && status !== 'REVIEW';
  return [alarmStatusModifyTypeDescriptionMap[status], isNamed && userName, getAgoTimeText(seconds)]
    .filter(Boolean)
    .join(' ');
};

interface PlacedDevice {
  id: number | string;
  name: string;
  fq_dg_path?: string;
}

/** Where the sensors of an alarm sit; unknown as soon as one of them is. */
export const pathText = (
  deviceIds: readonly (number | null)[],
  devices: readonly PlacedDevice[],
  nodes: Parameters<typeof getGroupNameArrayFromFQDGPath>[0],
): string => {
  if (!isNumberArray(deviceIds)) return '--';
  const wanted = new Set<number>(deviceIds);
  return devices
    .filter(({ id }) => wanted.has(Number(id)))
    .map(({ name, fq_dg_path }) => [...getGroupNameArrayFromFQDGPath(nodes, fq_dg_path ?? ''), name].join(' > '))
    .join(', ');
};

interface Site {
  uuid: string;
  name: string;
  slug: string;
}

export const siteText = (suborgUUID: string | null | undefined, sites: readonly Site[], mainName?: string): string => {
  const site = sites.find(({ uuid }) => uuid === suborgUUID);
  return (site?.slug === dummyOrgSlug ? mainName : site?.name) || '--';
};
