// What the settings of the orbit plot offer of a device.
import { put } from 'typed-redux-saga';
import type { DatapointRecord } from '@/core/records/datapoint';
import { VAMasterControllerActions } from '../controller/actions';
import { withoutAxis } from '../narrowbands/grouping';
import type { OrbitPlotDatapoint } from '../types';

/** Each narrowband once, under its name without the axis. Of broadband ones it is always the X axis. */
export const getDisplayableOrbitPlotDatapoints = (
  datapoints: readonly Pick<DatapointRecord, 'dpid' | 'dp_name'>[],
): OrbitPlotDatapoint[] => {
  const byName = new Map<string, OrbitPlotDatapoint>();
  for (const { dpid, dp_name } of datapoints) {
    const name = withoutAxis(dp_name);
    const isOtherBroadband = dp_name.includes('Broadband ,') && !dp_name.endsWith(', X');
    if (!byName.has(name) && !isOtherBroadband) byName.set(name, { dpid, name });
  }
  return [...byName.values()];
};

export function* offerOrbitSettings(datapoints: readonly DatapointRecord[]) {
  const rates = datapoints
    .filter(({ sensor_type }) => sensor_type === 'sns_accelerometer')
    .flatMap(({ odr }) => odr ?? []);
  yield* put(VAMasterControllerActions.updateODRList([...new Set(rates)]));
  const offered = getDisplayableOrbitPlotDatapoints(
    datapoints.filter(({ sensor_type }) => sensor_type === 'sns_narrowband'),
  );
  yield* put(VAMasterControllerActions.updateOrbitPlotDatapointList(offered));
  return offered;
}
