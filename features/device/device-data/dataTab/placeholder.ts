// What the tab says while it has no charts to show.
import type { FetchStatus } from '@/core/reducer';
import { allGroups, type DatapointGroup } from './groups';

const noDatapointsText = (selection: readonly DatapointGroup[]): string => {
  if (selection.length === 0) return 'No sensor types selected';
  return allGroups.every(group => selection.includes(group))
    ? 'No datapoints configured to this device'
    : 'No datapoints available for the selected sensor types';
};

interface Lists {
  status: FetchStatus;
  latestStatus: FetchStatus;
}

/** The datapoints, or what they reported last, could not be read. */
export const haveListsFailed = ({ status, latestStatus }: Lists): boolean =>
  status === 'ERROR' || (status === 'SUCCESS' && latestStatus === 'ERROR');

/** Nothing while the lists are being loaded, or have failed. */
export const messageInPlaceOfCharts = (
  { status, latestStatus }: Lists,
  rowCount: number,
  selection: readonly DatapointGroup[],
): string | undefined =>
  status === 'SUCCESS' && latestStatus === 'SUCCESS' && rowCount === 0 ? noDatapointsText(selection) : undefined;
