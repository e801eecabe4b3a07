// What a cellular sensor tells of its modem and its two SIM cards.
import type { SIMSlotType } from '@/core/config/enums';
import type { DeviceRecord } from '@/core/records/device';

export interface SIMRecord {
  slot_id: number | string;
  APN: string;
  IMSI: string;
  ICCID: string;
  CARRIER: string;
  enabled: boolean;
  scanseq: string;
}

interface NetworkDetails {
  connected_via?: string;
  cellular_section?: { IMEI?: string; SIMS?: readonly SIMRecord[] };
}

interface ShownNetwork {
  imei: string;
  sim: SIMRecord;
}

export const noNetwork: ShownNetwork = {
  imei: '',
  sim: { slot_id: 1, APN: '', IMSI: '', ICCID: '', CARRIER: '', enabled: false, scanseq: '' },
};

/** A slot without a card leaves the card on screen that was shown before. */
export const networkOf = (device: DeviceRecord | undefined, slot: SIMSlotType, shown: ShownNetwork): ShownNetwork => {
  const { connected_via, cellular_section: modem } = (device?.network_details ?? {}) as NetworkDetails;
  if (connected_via !== 'CELLULAR') return shown;
  const sim = modem?.SIMS?.find(({ slot_id }) => Number(slot_id) === slot) ?? shown.sim;
  const imei = modem?.IMEI ?? '';
  return sim === shown.sim && imei === shown.imei ? shown : { imei, sim };
};
