// The tabs of a sensor's details, and on which one they open.
export const tabTitles = {
  sensorDashboard: 'Dashboard',
  deviceData: 'Data',
  deviceSettings: 'Settings',
  deviceLogs: 'Activity Logs',
  deviceLocation: 'Device Location',
} as const;

export type TabKey = keyof typeof tabTitles;

export const tabKeys = Object.keys(tabTitles) as TabKey[];

export interface DeviceDetailsParams {
  deviceId?: number | string;
  navSource?: string;
  /** The title of the tab to open on. */
  tabName?: string;
  /** Its data comes from outside: there is no dashboard. */
  isExtDevice?: string | boolean | readonly string[];
}

export const isOutside = ({ isExtDevice }: DeviceDetailsParams): boolean =>
  Array.isArray(isExtDevice) ? isExtDevice.length > 0 : Boolean(isExtDevice);

export const firstTab = (params: DeviceDetailsParams): TabKey => {
  if (!params.tabName && isOutside(params)) return 'deviceData';
  return tabKeys.find(key => tabTitles[key] === params.tabName) ?? 'sensorDashboard';
};
