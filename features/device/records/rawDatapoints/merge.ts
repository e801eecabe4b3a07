import type { DatapointRecord } from '@/core/records/datapoint';
import type { RawDeviceDatapointsAPIResponse } from './types';

/** A quantity as its first sensor describes it, with the datapoint that each sensor has for it. */
export interface MergedDatapoint extends DatapointRecord {
  deviceIdAndDpidMap: Record<number, number>;
  /** What sensors call theirs, by datapoint, where it is not the same. */
  otherNames?: Record<number, string>;
}

export const mergeDeviceDatapointsAcrossDevices = ({
  datapoints: devices,
}: RawDeviceDatapointsAPIResponse): MergedDatapoint[] => {
  const byType = new Map<string, MergedDatapoint>();
  for (const { device_id, datapoints } of devices) {
    for (const datapoint of datapoints) {
      const merged = byType.get(datapoint.datapoint_type) ?? { ...datapoint, deviceIdAndDpidMap: {} };
      // Several of a sensor may have one type, such as the bands of an axis: the one that bears the name counts.
      if (!(device_id in merged.deviceIdAndDpidMap) || datapoint.dp_name === merged.dp_name)
        merged.deviceIdAndDpidMap[device_id] = datapoint.dpid;
      if (datapoint.dp_name !== merged.dp_name) (merged.otherNames ??= {})[datapoint.dpid] = datapoint.dp_name;
      byType.set(datapoint.datapoint_type, merged);
    }
  }
  return [...byType.values()];
};
