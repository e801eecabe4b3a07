/*
 * Draws a header button that opens a menu of tasks for work at a sensor. Two of the entries go to
 * a screen inside another stack, and Test Mode passes navigation and dispatch on to openTestMode.
 * Whether the menu is open is kept here: the button sets it, a dismissal clears it, and the arrow
 * on the button follows it.
 */
import { useState } from 'react';
import { AppBarRightButton } from '@/components/kit/AppBarRightButton/AppBarRightButton';
import { VTMenu } from '@/components/kit/VTMenu/VTMenu';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { openTestMode } from './openTestMode';

interface SensorMenuProps {
  navigation: OpensScreens;
  testID?: string;
}

/** What is done at a sensor in the field, from the device list's header. */
export const SensorMenu = ({ navigation, testID }: SensorMenuProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const dispatch = useAppDispatch();
  return (
    <VTMenu
      visible={isOpen}
      onDismiss={() => setIsOpen(false)}
      items={[
        {
          title: 'Reboot Sensor',
          // The first name picks the stack, and screen picks the one to show inside it.
          onPress: () => navigation.navigate('RebootDeviceStackNavigator', { screen: 'RebootDeviceScreen' }),
        },
        { title: 'Test Mode', onPress: () => openTestMode(navigation, dispatch) },
        {
          title: 'Log Battery-Replacement',
          onPress: () => navigation.navigate('BLEBatteryReplaceStackNavigator', { screen: 'BLEBatteryReplaceScreen' }),
        },
      ]}
      triggerComponent={
        <AppBarRightButton
          text="Sensor"
          onPress={() => setIsOpen(true)}
          withExpandCollapseArrow
          expandCollapseArrowState={isOpen ? 'expanded' : 'collapsed'}
          testID={testID}
        />
      }
      offset={{ x: 0, y: 36 }}
      testID={testID}
    />
  );
};
