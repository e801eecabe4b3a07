// What one simulated sensor knows of itself.
export type SensorType = 'Korvi1C' | 'VevurUduzu' | 'Korvi1' | 'Korvi1_NN_MPS';

/** How older firmware tells its type. */
export const beaconIds: Record<SensorType, string> = {
  Korvi1C: '01',
  VevurUduzu: '02',
  Korvi1: '03',
  Korvi1_NN_MPS: '04',
};

export type SensorState = {
  type: SensorType;
  /** Older firmware: smaller packets, and another way to name itself. */
  isLegacy: boolean;
  serial_no: string;
  prov_state: 'provisioned' | 'unprovisioned';
  device_id: number | string;
  org_uuid: string;
  profile_id: string;
  profile: Record<string, unknown> | undefined;
  ble_mac: string;
  primary_MCU_fw_version: string;
  secondary_MCU_fw_version: string;
  modem_fw_ver: string;
  /** dBm */
  rssi: number;
  /** The largest MTU that link and phone agree on. */
  mtu: number;
  /** The networks it sees. */
  networks: { SSID: string; rssi: number }[];
  /** What it was told of the cloud, and of the network to reach it over. */
  prov_otp: string;
  rest_url: string;
  wifi: { ssid: string; passwd: string } | undefined;
  /** Its clock's lead over the real one. */
  clockOffsetMs: number;
  /** 0.01 makes recordings and transfers a hundred times faster. */
  timeScale: number;
  /** Milliseconds between two advertisements; a real one varies. */
  advertiseEveryMs: number | undefined;
};

const provisioned: Partial<SensorState> = { prov_state: 'provisioned', profile_id: 'default' };

export const makeState = (given: Partial<SensorState> & { serial_no: string }): SensorState => ({
  type: 'VevurUduzu',
  isLegacy: false,
  prov_state: 'unprovisioned',
  device_id: '',
  org_uuid: '',
  profile_id: '',
  profile: undefined,
  ble_mac: `C4:${(given.serial_no.replace(/\D/g, '').padStart(10, '0').slice(-10).match(/../g) ?? []).join(':')}`,
  primary_MCU_fw_version: '2.4.0',
  secondary_MCU_fw_version: '1.8.2',
  modem_fw_ver: '3.1',
  rssi: -55,
  mtu: 247,
  networks: [
    { SSID: 'Workshop', rssi: -48 },
    { SSID: 'Plant floor', rssi: -61 },
    { SSID: 'Guests', rssi: -77 },
  ],
  prov_otp: '',
  rest_url: '',
  wifi: undefined,
  clockOffsetMs: 0,
  timeScale: 1,
  advertiseEveryMs: undefined,
  ...(given.device_id ? provisioned : {}),
  ...given,
});

/** What a button held long takes away: all that the phone ever wrote. */
export const factorySettings = {
  prov_state: 'unprovisioned',
  device_id: '',
  org_uuid: '',
  profile_id: '',
  profile: undefined,
  prov_otp: '',
  rest_url: '',
  wifi: undefined,
} as const satisfies Partial<SensorState>;
