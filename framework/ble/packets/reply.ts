// What sensors say. Each reply is checked here, when it comes in: a field of another kind counts as absent, and
// everybody else may trust its type.
import { id, list, record, type Shape, text } from '@/core/api/shape';
import { isRecord } from '@/core/utils/records';

/** A network that a sensor sees. */
export interface SeenNetwork {
  SSID: string;
  [field: string]: unknown;
}

/** A reply's document, with the fields of every kind of reply that the app reads. */
export interface D2MResponse {
  response_type?: string;
  /** `error_code` 0 means done. */
  result?: { error_code?: number };

  serial_no?: string;
  prov_state?: string;
  /** Older firmware: "01" to "04". */
  device_type?: string;
  device_id?: number | string;
  org_uuid?: string;
  /** Empty for a sensor without a profile. */
  profile_id?: string;
  ble_mac?: string;
  primary_MCU_fw_version?: string;
  /** Only new firmware tells both versions. */
  secondary_MCU_fw_version?: string;
  modem_fw_ver?: string;

  ssid_list?: readonly SeenNetwork[];
  /** A reading. */
  data?: Record<string, unknown>;
  profile?: Record<string, unknown>;
  [field: string]: unknown;
}

const number: Shape = value => (typeof value === 'number' ? value : undefined);
const anyRecord = record({});
const network: Shape = value => (isRecord(value) && typeof value.SSID === 'string' ? value : undefined);

const reply = record({
  response_type: text,
  result: record({ error_code: number }),
  serial_no: text,
  prov_state: text,
  device_type: text,
  device_id: id,
  org_uuid: text,
  profile_id: text,
  ble_mac: text,
  primary_MCU_fw_version: text,
  secondary_MCU_fw_version: text,
  modem_fw_ver: text,
  ssid_list: list(network),
  data: anyRecord,
  profile: anyRecord,
});

/** Fails for what is no document at all. */
export const readReply = (value: unknown): D2MResponse => {
  if (!isRecord(value)) throw new TypeError('A reply must be a record');
  return reply(value) as D2MResponse;
};
