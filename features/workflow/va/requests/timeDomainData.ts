// The waveforms of one device at one event.
import { httpGet } from '@/core/http';
import type { LooseId } from '../types';
import { dataOfDevice, type EventOfDevice } from './dataOfDevice';
import type { EventSeries } from './eventData';

export interface TimeDomainAnswer {
  device_name: string;
  tda: EventSeries;
}

const fetchWaveforms = (slug: string, deviceID: LooseId, wanted: EventOfDevice) =>
  httpGet<TimeDomainAnswer>(`orgs/${slug}/devices/${deviceID}/time_domain_analysis`, {
    ...wanted,
    dpids: wanted.dpids.join(','),
  });

export const { ask: askForWaveforms, watch: watchFetchVATimeDomainDataSaga } = dataOfDevice(
  'FETCH_VA_TIME_DOMAIN_DATA',
  'fetching narrowband data',
  fetchWaveforms,
);
