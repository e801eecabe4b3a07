import { action } from '@/core/sagas/operation';
import type { WiFiDetails } from '../cloud/types';

const area = 'DEVICE/PROVISIONING/LINK_TYPE_HANDLER/WIFI_SUBMODULE';

/** A network that the sensor sees. */
export interface SeenNetwork {
  SSID: string;
  /** The password that this phone remembers. */
  saved_password?: string;
  [field: string]: unknown;
}

export const WiFiSubmoduleActions = {
  getSSIDList: action(`${area}/INITIATE_WIFI_SUBMODULE`),
  ssidListReceived: action(`${area}/SSID_LIST_RECEIVED`, (ssidList: readonly SeenNetwork[]) => ({ ssidList })),
  getSSIDListError: action(`${area}/ERROR_GET_SSID_LIST`),
  submitWiFiConfig: action(`${area}/SUBMIT_WIFI_CONFIG`, (wifiDetails: WiFiDetails, remember: boolean) => ({
    wifiDetails,
    remember,
  })),
  resetWiFiSubmodule: action(`${area}/RESET_WIFI_SUBMODULE`),
};

export const WiFiSubmoduleActionTypes = {
  GET_SSID_LIST: WiFiSubmoduleActions.getSSIDList.type,
  SSID_LIST_RECEIVED: WiFiSubmoduleActions.ssidListReceived.type,
  ERROR_GET_SSID_LIST: WiFiSubmoduleActions.getSSIDListError.type,
  SUBMIT_WIFI_CONFIG: WiFiSubmoduleActions.submitWiFiConfig.type,
  RESET_WIFI_SUBMODULE: WiFiSubmoduleActions.resetWiFiSubmodule.type,
} as const;
