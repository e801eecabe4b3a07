export enum NetworkType {
  CELLULAR = 'cellular',
  WIFI = 'wifi',
  OTHER = 'Other',
}

export interface WiFiDetails {
  ssid: string;
  passwd: string;
}

/** One way into the network; the service keeps a list of them. */
export interface NetworkDetails {
  network_config: readonly { type: NetworkType; details: WiFiDetails | Record<string, never> }[];
}

export interface CreateDeviceRequestData {
  network_details: NetworkDetails;
  [field: string]: unknown;
}

export interface Location {
  long: number;
  lat: number;
}

/** The device that a sensor now belongs to. */
export interface LinkedDevice {
  id?: number;
  org_uuid?: string;
}
