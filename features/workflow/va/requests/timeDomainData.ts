// The waveforms of one device at one event.
import { recordOf } from '@/core/api/shape';
import { httpGet } from '@/core/http';
import type { LooseId } from '../types';
import { dataOfDevice, type EventOfDevice } from './dataOfDevice';
import type { EventSeries } from './eventData';

export interface TimeDomainAnswer {
  device_name: string;
  tda: EventSeries;
}

const fetchWaveforms = async (slug: string, deviceID: LooseId, wanted: EventOfDevice): Promise<TimeDomainAnswer> => {
  const query = { ...wanted, dpids: wanted.dpids.join(',') };
  const answer = await httpGet<TimeDomainAnswer>(`orgs/${slug}/devices/${deviceID}/time_domain_analysis`, query);
  return { ...answer, tda: recordOf(answer.tda, {}) };
};

export const askForWaveforms = dataOfDevice('FETCH_VA_TIME_DOMAIN_DATA', 'fetching narrowband data', fetchWaveforms);
