// Opens a sensor's details from an address that names it.
import type { Dispatch } from 'redux';
import { UL_DEVICE_DETAILS_REG_EX } from '@/core/config/constants';
import { toast } from '@/core/feedback/toasts';
import type { OpensScreens } from '@/core/navigation';
import { extractDeviceIdFromURL } from '@/core/utils/urls';
import type { DeviceDetailsSource } from './screens/tabs';

export const extractDeviceIdAndTypeFromURL = (url: string): { deviceId: string; type: string } | null => {
  // Without a match exec gives null, and the empty array then leaves both parts undefined. The
  // first group is the id and the second the type; if either is missing or empty, the result is
  // null.
  const [, deviceId, type] = UL_DEVICE_DETAILS_REG_EX.exec(url) ?? [];
  return deviceId && type ? { deviceId, type } : null;
};

export const handleDeviceDetailsURLNavigation = (
  url: string,
  navigation: OpensScreens,
  dispatch: Dispatch,
  navSource: DeviceDetailsSource,
  type: string,
  otherParams: Record<string, unknown>,
): void => {
  const deviceId = extractDeviceIdFromURL(url);
  // Any type other than 'sensorData' leads to the dashboard, also in the message below.
  const isData = type === 'sensorData';
  if (!deviceId) {
    dispatch(
      toast({
        title: 'Invalid device id',
        message: `Cannot proceed to sensor ${isData ? 'data' : 'dashboard'} screen`,
        kind: 'error',
      }),
    );
    return;
  }
  // tabName has to equal a title in tabTitles, since firstTab compares the two; a title it does
  // not find opens the dashboard.
  const params = { tabName: isData ? 'Data' : 'Dashboard', deviceId, otherParams, navSource };
  // The one details screen is used again, whatever lies above it.
  navigation.navigate('DeviceStack', { screen: 'DeviceDetails', params, pop: true });
};
