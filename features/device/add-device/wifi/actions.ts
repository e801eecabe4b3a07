import { action } from '@/core/sagas/operation';
import type { SeenNetwork as Seen } from '@/framework/ble/public';
import type { WiFiDetails } from '../cloud/types';

const area = 'DEVICE/PROVISIONING/LINK_TYPE_HANDLER/WIFI_SUBMODULE';

/** A network that the sensor sees. */
export interface SeenNetwork extends Seen {
  /** The password that this phone remembers. */
  saved_password?: string;
}

export const WiFiSubmoduleActions = {
  getSSIDList: action(`${area}/INITIATE_WIFI_SUBMODULE`),
  ssidListReceived: action(`${area}/SSID_LIST_RECEIVED`, (ssidList: readonly SeenNetwork[]) => ({ ssidList })),
  getSSIDListError: action(`${area}/ERROR_GET_SSID_LIST`, (error: string) => ({ error })),
  submitWiFiConfig: action(`${area}/SUBMIT_WIFI_CONFIG`, (wifiDetails: WiFiDetails, remember: boolean) => ({
    wifiDetails,
    remember,
  })),
  resetWiFiSubmodule: action(`${area}/RESET_WIFI_SUBMODULE`),
};
