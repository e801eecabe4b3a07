/*
 * What the details screen hands to the body of whichever tab it shows.
 */
import type { ScreenProps } from '@/core/navigation';
import type { DeviceDetailsParams } from './tabs';

export interface TabBodyProps extends Pick<DeviceDetailsParams, 'deviceId' | 'otherParams'> {
  navigation: ScreenProps<'DeviceDetails'>['navigation'];
  testID?: string;
}
