// The narrowbands of one device at one event. Their peaks come in the unit that the cloud keeps for the user.
import { due, list, number, record, recordOf, text } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import type { LooseId, VANarrowband } from '../types';
import { dataOfDevice, type EventOfDevice } from './dataOfDevice';

export interface NarrowbandsAnswer {
  narrowbands: readonly VANarrowband[];
}

const measured = due(number, 0);
const named = due(text, '');
const narrowband = record({
  name: named,
  raw_dp_name: named,
  nb_type: named,
  fmin: measured,
  fmax: measured,
  peak_amplitude: measured,
  frequency_at_peak_amp: measured,
});

/** A long time limit, since the service may have to compute the narrowbands first. */
const patience = { timeoutMs: 60_000 };

const fetchNarrowbands = async (slug: string, deviceID: LooseId, wanted: EventOfDevice): Promise<NarrowbandsAnswer> => {
  const query = { ...wanted, dpids: wanted.dpids.join(',') };
  const answer = await httpGet(`orgs/${slug}/devices/${deviceID}/narrowbands`, query, patience);
  return recordOf(answer, { narrowbands: due(list(narrowband), []) });
};

export const askForNarrowbands = dataOfDevice(
  'FETCH_VA_NARROWBANDS',
  'fetching device narrowband list',
  fetchNarrowbands,
  { count: 3, delay: 1000 },
);
