// Tells the cloud that a battery was replaced: the use it has counted so far starts from zero.
import { call, put } from 'typed-redux-saga';
import { httpGet } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { callResetDatapointAPI } from '@/features/device/records/public';
import {
  deleteBatteryReplacementDevice,
  getLastInsertedBatteryReplacementDevice,
  type MarkOfflineBatteryReplaceData,
} from '@/framework/offline/batteryReplacements';
import { isLastingRefusal } from '../lastingRefusal';
import { runInTurn } from '../runInTurn';
import { passedOver } from '../secondChance';
import { MarkBatteryReplaceActions as Actions, MarkBatteryReplaceActionTypes as Types } from './actions';

export interface BatteryStatusRecord {
  /** The datapoint that counts the battery's use. */
  bat_accu_dpid: number;
  /** Percent. */
  batt_remaining: number;
}

/** Empty for a sensor whose replacement is known already. */
export const getBatteryStatus = (slug: string, deviceId: number | string) =>
  httpGet<BatteryStatusRecord[]>(
    `orgs/${slug}/battery_status`,
    { device_ids: deviceId },
    { count: 3, timeoutMs: 10_000, delay: 1000 },
  );

const markReplacement = async ({ slug, device_id }: MarkOfflineBatteryReplaceData): Promise<void> => {
  const [status] = await getBatteryStatus(slug, device_id);
  if (!status) return VTBugsnag.notify(`Battery replacement failed for ${slug}/${device_id}: it is known already`);
  console.debug('Current to-be-marked device batt. stat. = ', status.batt_remaining);
  await callResetDatapointAPI(slug, device_id, status.bat_accu_dpid, 0);
  return console.info('Offline battery replacement done for data = ', `${slug}/${device_id}`);
};

function* isSettled(row: MarkOfflineBatteryReplaceData) {
  try {
    yield* call(markReplacement, row);
    return true;
  } catch (error) {
    VTBugsnag.notify(`Battery replacement failed for ${row.slug}/${row.device_id}`, error);
    return isLastingRefusal(error);
  }
}

/** Nothing left: the run ends without "done", which would start the next one. */
function* markOfflineBatteryReplaceSaga() {
  const row = yield* call(getLastInsertedBatteryReplacementDevice, [...passedOver.batteries]);
  if (!row) return console.info('No more devices to log battery replacement for!');
  console.debug('Marking offline battery replacement, data: ', `${row.slug}/${row.device_id}`);
  if (yield* isSettled(row)) yield* call(deleteBatteryReplacementDevice, row.device_pk_id);
  else passedOver.batteries.add(row.device_pk_id);
  yield* put(Actions.markOfflineBatteryReplaceDone());
}

export const watchMarkBatteryReplaceHandlerSaga = runInTurn(
  Types.MARK_OFFLINE_BATTERY_REPLACE,
  markOfflineBatteryReplaceSaga,
);
