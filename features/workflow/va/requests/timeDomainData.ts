// The waveforms of one device at one event. They come in the unit that the cloud keeps for the user.
import { httpGet } from '@/core/api/verbs';
import type { LooseId } from '../types';
import { dataOfDevice, type EventOfDevice } from './dataOfDevice';
import { type EventSeries, eventSeriesOf } from './eventSeries';

export interface TimeDomainAnswer {
  device_name: string;
  tda: EventSeries;
}

const fetchWaveforms = async (slug: string, deviceID: LooseId, wanted: EventOfDevice): Promise<TimeDomainAnswer> => {
  const query = { ...wanted, dpids: wanted.dpids.join(',') };
  return eventSeriesOf(await httpGet(`orgs/${slug}/devices/${deviceID}/time_domain_analysis`, query), 'tda');
};

export const askForWaveforms = dataOfDevice('FETCH_VA_TIME_DOMAIN_DATA', 'fetching narrowband data', fetchWaveforms);
