// The datapoints of the chosen sensor, by their ids.
import type { RootState } from '@/core/store';
import { selectDatapoints } from '@/features/device/records/public';

export const datapointOptions = ({ datapointConfigs }: ReturnType<typeof selectDatapoints>) =>
  Object.values(datapointConfigs)
    .map(({ dpid, dp_name }) => ({ label: dp_name, value: dpid }))
    .sort((a, b) => a.value - b.value);

export const selectDatapointName = (state: RootState, dpid: number | null | undefined): string | undefined =>
  dpid == null ? undefined : selectDatapoints(state).datapointConfigs[dpid]?.dp_name;
