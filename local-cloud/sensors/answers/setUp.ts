// What installers ask of a sensor: who it is, which networks it sees, and how to reach the cloud.
import { modules } from '../packets';
import { beaconIds } from '../state';
import { type Answer, isFilled, type Request } from './types';

const { Prov, SensorDataLogger } = modules;

const devInfo: Answer = {
  modules: [Prov, SensorDataLogger],
  delayMs: 150,
  // Older firmware tells its device type by beacon id, newer firmware the versions of its two
  // processors instead.
  reply: ({ state, isCallingCloud }) => {
    // While it waits for the cloud's answer, the sensor answers no requests.
    if (isCallingCloud) return undefined;
    const { serial_no, prov_state, device_id, org_uuid, profile_id, ble_mac, modem_fw_ver } = state;
    const { primary_MCU_fw_version, secondary_MCU_fw_version } = state;
    const common = { serial_no, prov_state, device_id, org_uuid, profile_id, ble_mac, modem_fw_ver };
    return state.isLegacy
      ? { ...common, device_type: beaconIds[state.type] }
      : { ...common, primary_MCU_fw_version, secondary_MCU_fw_version };
  },
};

const ssidList: Answer = {
  modules: [Prov],
  delayMs: 400,
  // Sorts a copy, strongest signal first, so the state keeps its order. A topn that is missing or
  // no number gives an empty list.
  reply: ({ state }, { topn }) => ({
    ssid_list: [...state.networks].sort((a, b) => b.rssi - a.rssi).slice(0, Number(topn) || 0),
  }),
};

const wifiOf = ({ wifi }: Request) => {
  const { ssid, passwd } = (wifi ?? {}) as { ssid?: unknown; passwd?: unknown };
  // The network name must be filled, but the password may be an empty text.
  return isFilled(ssid) && typeof passwd === 'string' ? { ssid, passwd } : undefined;
};

const provCfg: Answer = {
  modules: [Prov],
  delayMs: 200,
  reply: ({ state }, request) => {
    const wifi = wifiOf(request);
    // A missing prov_otp, not an empty one, marks a change of Wi-Fi alone.
    if (request.prov_otp === undefined) {
      // New credentials for a sensor that is set up already.
      if (!wifi) return { error_code: 1 };
      Object.assign(state, { wifi });
      return {};
    }
    const { prov_otp, rest_url, org_uuid, device_id } = request;
    const isWhole = isFilled(prov_otp) && isFilled(rest_url) && isFilled(org_uuid) && Boolean(device_id);
    // Only a VevurUduzu may be set up without Wi-Fi; the assignment below then also clears any
    // network it knew.
    if (!isWhole || (state.type !== 'VevurUduzu' && !wifi)) return { error_code: 1 };
    Object.assign(state, { prov_otp, rest_url, org_uuid, device_id, wifi });
    return {};
  },
  afterwards: (sensor, request) => {
    // Runs after the reply without being told its result, so it compares the code in the state
    // with the one in the request. A change of Wi-Fi alone carries no code and makes no call.
    if (isFilled(request.prov_otp) && sensor.state.prov_otp === request.prov_otp) sensor.callCloudAfterLink();
  },
};

export const setUpAnswers = { m2d_dev_info: devInfo, m2d_ssid_list: ssidList, m2d_prov_cfg: provCfg };
