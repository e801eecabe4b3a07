import { useState } from 'react';
import { VTAppBarButton, VTMenu } from '@/components/component';
import { useAppDispatch } from '@/core/store';
import { openTestMode } from './openTestMode';

interface SensorMenuProps {
  navigation: { navigate: (stack: string, target: object) => void };
  testID?: string;
}

/** What is done at a sensor in the field, from the device list's header. */
export const SensorMenu = ({ navigation, testID }: SensorMenuProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const dispatch = useAppDispatch();
  const open = (stack: string, screen: string) => () => navigation.navigate(stack, { screen });
  return (
    <VTMenu
      visible={isOpen}
      onDismiss={() => setIsOpen(false)}
      items={[
        { title: 'Reboot Sensor', onPress: open('RebootDeviceStackNavigator', 'RebootDeviceScreen') },
        { title: 'Test Mode', onPress: () => openTestMode(navigation.navigate, dispatch) },
        {
          title: 'Log Battery-Replacement',
          onPress: open('BLEBatteryReplaceStackNavigator', 'BLEBatteryReplaceScreen'),
        },
      ]}
      triggerComponent={<VTAppBarButton text="Sensor" onPress={() => setIsOpen(true)} testID={testID} />}
      offset={{ x: 0, y: 36 }}
      testID={testID}
    />
  );
};
