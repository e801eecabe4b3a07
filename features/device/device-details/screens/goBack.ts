// Where a sensor's details lead back to: the screen that they were opened from.
import type { ScreenProps } from '@/core/navigation';
import { alarmListSource, alarmTypeKeys } from '@/core/records/alarm';
import type { DeviceDetailsSource } from './tabs';

type Navigation = Pick<ScreenProps<'DeviceDetails'>['navigation'], 'goBack' | 'navigate'>;

export const goBackTo = (source: DeviceDetailsSource | undefined, navigation: Navigation): void => {
  // Closes the details first, so that they are not left beneath the list opened below. For other
  // sources this step alone is the way back.
  navigation.goBack();
  const alarmTypeKey = alarmTypeKeys.find(key => alarmListSource[key] === source);
  if (alarmTypeKey) {
    // The time makes the params differ on each return, even to the same alarm type.
    const params = { navigateTS: Date.now(), alarmTypeKey };
    navigation.navigate('FeaturesLayout', {
      screen: 'AlarmsStack',
      params: { screen: 'AlarmsScreen', params },
    });
  }
  if (source === 'powertrain_screen')
    navigation.navigate('FeaturesLayout', { screen: 'PowertrainsStack', params: { screen: 'PowertrainsScreen' } });
};
