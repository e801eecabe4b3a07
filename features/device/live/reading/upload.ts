// Sends what was read beside the machine to the cloud, as if the sensor had sent it itself.
import { httpPost } from '@/core/api/verbs';
import type { LiveModeTVEData } from '../energy/liveEnergy';
import { liveDataIngestionRetries, liveDataIngestionRetryDelay, liveDataIngestionTimeout } from './constants';
import type { ResolvedReading } from './readings';

const policy = {
  count: liveDataIngestionRetries,
  timeoutMs: liveDataIngestionTimeout,
  delay: liveDataIngestionRetryDelay,
};

const send = (slug: string, deviceId: number | string, body: { data: object; data_type: 'BULK' | 'NON_BULK' }) =>
  httpPost(`orgs/${slug}/devices/${deviceId}/mobile_device_data`, body, policy);

export const ingestLiveTVEData = (slug: string, deviceId: number | string, energy: LiveModeTVEData) => {
  const value_arr = energy.tveOutput.map(({ peak_amplitude }) => peak_amplitude);
  const data = [{ dpid: energy.tvePortDpid, ts: energy.firstPacketStartTS, value_arr }];
  return send(slug, deviceId, {
    data: { response_type: 'd2m_sensor_data', mode: 'oneshot', data },
    data_type: 'NON_BULK',
  });
};

/** All recordings of one read belong to one event, so they carry the time and number of the first. */
export const withOneStart = (
  readings: readonly ResolvedReading[],
  start_ts: number,
  txn_id: number,
): ResolvedReading[] =>
  readings.map(({ jsonData, otherData }) => {
    const custom_settings = { ...jsonData.data.custom_settings, start_ts, packet_ts: start_ts, txn_id };
    return { otherData, jsonData: { ...jsonData, data: { ...jsonData.data, custom_settings } } };
  });

export const ingestLiveBulkData = (slug: string, deviceId: number | string, readings: readonly ResolvedReading[]) =>
  readings.map(({ jsonData }) => send(slug, deviceId, { data: jsonData, data_type: 'BULK' }));
