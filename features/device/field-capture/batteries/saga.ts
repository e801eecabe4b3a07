// Tells the cloud that a battery was replaced: the use it has counted so far starts from zero.
import { call } from 'typed-redux-saga';
import { quickTriesMs, tryAgain } from '@/core/api/retry';
import { id, listOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { callResetDatapointAPI } from '@/features/device/records/public';
import {
  deleteBatteryReplacementDevice,
  getLastInsertedBatteryReplacementDevice,
  type MarkOfflineBatteryReplaceData,
} from '@/framework/offline/batteryReplacements';
import { passedOver } from '../passedOver';
import { watchQueue } from '../queue';
import { workThrough } from '../rowQueue';
import { MarkBatteryReplaceActions as Actions } from './actions';

export interface BatteryStatusRecord {
  /** The datapoint that counts the battery's use. */
  bat_accu_dpid: number;
  /** Percent. */
  batt_remaining: number;
}

/** Empty for a sensor whose replacement is known already. */
const readBatteryStatus = async (slug: string, deviceId: number | string): Promise<BatteryStatusRecord[]> => {
  const answer = await httpGet(`orgs/${slug}/battery_status`, { device_ids: deviceId }, { timeoutMs: 10_000 });
  // An odd answer must not pass for "known already": the new battery would be forgotten.
  if (!Array.isArray(answer)) throw new Error('The cloud told no battery status');
  return listOf<BatteryStatusRecord>(answer, { bat_accu_dpid: id });
};

/** For a user who waits for it; the queue asks again by itself. */
export const getBatteryStatus = (slug: string, deviceId: number | string) =>
  tryAgain({ count: 3, delay: 1000, withinMs: quickTriesMs }, () => readBatteryStatus(slug, deviceId));

const markReplacement = async ({ slug, device_id }: MarkOfflineBatteryReplaceData): Promise<void> => {
  const [status] = await readBatteryStatus(slug, device_id);
  if (!status) return VTBugsnag.notify(`Battery replacement failed for ${slug}/${device_id}: it is known already`);
  console.debug('Current to-be-marked device batt. stat. = ', status.batt_remaining);
  await callResetDatapointAPI(slug, device_id, status.bat_accu_dpid, 0);
  return undefined;
};

const markReplacements = workThrough({
  name: 'battery replacement',
  passedOver: passedOver.batteries,
  readNext: getLastInsertedBatteryReplacementDevice,
  keyOf: ({ device_pk_id }) => device_pk_id,
  send: row => call(markReplacement, row),
  remove: deleteBatteryReplacementDevice,
  deviceOf: ({ device_id }) => device_id,
  tellRefused: sensor =>
    toast({
      title: 'Battery replacement not logged',
      message: `The cloud refused the new battery of ${sensor}. Please log it again.`,
      kind: 'error',
    }),
});

export const watchMarkBatteryReplaceHandlerSaga = watchQueue({
  name: 'markBatteryReplaceHandler',
  start: Actions.markOfflineBatteryReplace.type,
  run: markReplacements,
  renew: async () => passedOver.batteries.clear(),
  rest: Actions.markOfflineBatteryReplaceDone,
});
