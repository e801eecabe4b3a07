// The tabs of a sensor's details, and on which one they open.
import type { alarmListSource, AlarmTypeKey } from '@/core/records/alarm';

export const tabTitles = {
  sensorDashboard: 'Dashboard',
  deviceData: 'Data',
  deviceSettings: 'Settings',
  deviceLogs: 'Activity Logs',
  deviceLocation: 'Device Location',
} as const;

export type TabKey = keyof typeof tabTitles;

export const tabKeys = Object.keys(tabTitles) as TabKey[];

export type DeviceDetailsSource = 'deeplink' | (typeof alarmListSource)[AlarmTypeKey] | 'powertrain_screen';

export type DeviceDetailsParams = {
  deviceId: number | string;
  /** Where "back" leads; nothing for the asset list. */
  navSource?: DeviceDetailsSource;
  /** The title of the tab to open on. */
  tabName?: string;
  /** Its data comes from outside: there is no dashboard. */
  isExtDevice?: string | boolean | readonly string[] | null;
  /** What a link or an alarm says about the data to show. */
  otherParams?: Readonly<Record<string, unknown>>;
};

export const isOutside = ({ isExtDevice }: Pick<DeviceDetailsParams, 'isExtDevice'>): boolean =>
  Array.isArray(isExtDevice) ? isExtDevice.length > 0 : Boolean(isExtDevice);

export const firstTab = (params: Pick<DeviceDetailsParams, 'isExtDevice' | 'tabName'>): TabKey => {
  if (!params.tabName && isOutside(params)) return 'deviceData';
  return tabKeys.find(key => tabTitles[key] === params.tabName) ?? 'sensorDashboard';
};
