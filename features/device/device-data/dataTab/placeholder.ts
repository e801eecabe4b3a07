// What the tab says while it has no charts to show.
import type { FetchStatus } from '@/core/reducer';
import { allGroups, type DatapointGroup } from './groups';

const noDatapointsText = (selection: readonly DatapointGroup[]): string => {
  if (selection.length === 0) return 'No sensor types selected';
  return allGroups.every(group => selection.includes(group))
    ? 'No datapoints configured to this device'
    : 'No datapoints available for the selected sensor types';
};

/** Nothing while the lists are being loaded. */
export const messageInPlaceOfCharts = (
  { status, latestStatus }: { status: FetchStatus; latestStatus: FetchStatus },
  rowCount: number,
  selection: readonly DatapointGroup[],
): string | undefined => {
  if (status === 'ERROR') return 'Failed to fetch datapoints';
  const areLoaded = status === 'SUCCESS' && (latestStatus === 'SUCCESS' || latestStatus === 'ERROR');
  return areLoaded && rowCount === 0 ? noDatapointsText(selection) : undefined;
};
