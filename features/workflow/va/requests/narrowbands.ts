// The narrowbands of one device at one event.
import { listOf } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import type { LooseId, VANarrowband } from '../types';
import { dataOfDevice, type EventOfDevice } from './dataOfDevice';

export interface NarrowbandsAnswer {
  narrowbands: readonly VANarrowband[];
}

/** A long time limit, since the service may have to compute the narrowbands first. */
const patience = { timeoutMs: 60_000, count: 3, delay: 1000 };

const fetchNarrowbands = async (slug: string, deviceID: LooseId, wanted: EventOfDevice): Promise<NarrowbandsAnswer> => {
  const query = { ...wanted, dpids: wanted.dpids.join(',') };
  const path = `orgs/${slug}/devices/${deviceID}/narrowbands`;
  const { narrowbands } = await httpGet<{ narrowbands?: unknown }>(path, query, patience);
  return { narrowbands: listOf(narrowbands, {}) };
};

export const askForNarrowbands = dataOfDevice(
  'FETCH_VA_NARROWBANDS',
  'fetching device narrowband list',
  fetchNarrowbands,
);
