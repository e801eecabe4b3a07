import { createContext, memo, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTFab } from '@/components/kit/VTFab/VTFab';
import { useBackKeyOfCover } from '@/components/hooks/useBackKey';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useToastRoom } from '@/components/hooks/useToastRoom';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { toast } from '@/core/feedback/toasts';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { AnimatedAddFABImage } from './AnimatedAddFABImage';

interface DeviceListFABProps {
  /** The group shown is a powertrain: nothing is created inside. */
  isInPowertrain: boolean;
  selectedDeviceGroupCount: number;
  navigation: OpensScreens;
  hidden?: boolean;
  /** Stands on the powertrains' screen. */
  isPTFab?: boolean;
  showCreateDevice?: boolean;
  usePrimaryTextColor?: boolean;
  backdropColor?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

// The library plays an animation of its own whenever its icon changes. So the icon stays the same function, and learns
// from the context what to show.
const IsOpen = createContext(false);
const plus = () => <IsOpen.Consumer>{isOpen => <AnimatedAddFABImage isOpen={isOpen} />}</IsOpen.Consumer>;

const ButtonWithChoices = (props: DeviceListFABProps) => {
  const {
    isInPowertrain,
    selectedDeviceGroupCount,
    navigation,
    hidden = false,
    isPTFab = false,
    usePrimaryTextColor,
  } = props;
  const [isOpen, setIsOpen] = useState(false);
  const dispatch = useAppDispatch();
  // Else the screen below would take the back key, and at the top of the tree close the app.
  useBackKeyOfCover(isOpen, () => setIsOpen(false));
  // Beside an open sidebar people leave past the choices, and come back for the list.
  const isSeen = useSafeIsFocused(isOpen);
  if (isOpen && !isSeen) setIsOpen(false);
  const canCreateGroup = useCheckAccess(DEVICE.CREATE_GROUP) === AccessPermit.ALLOW;
  const canCreatePowertrain = useCheckAccess(DEVICE.CREATE_POWERTRAIN) === AccessPermit.ALLOW;
  // Stay above the selection bar and any toast.
  const toastRoom = useToastRoom();
  const bottom = selectedDeviceGroupCount > 0 ? 140 + toastRoom : Math.max(40, toastRoom);

  const openPowertrainEditor = () => {
    const params = { mode: 'add', navSource: isPTFab ? 'powertrain_screen' : 'device_list' } as const;
    const editor = { screen: 'CreatePowertrainContainer', params } as const;
    if (isPTFab) navigation.navigate('PowertrainsStack', editor);
    else navigation.navigate('DeviceStack', editor);
  };
  const openCreateGroup = () => {
    // The screen belongs to the asset list's stack.
    if (isPTFab)
      navigation.navigate('DeviceStack', {
        screen: 'CreateGroupContainer',
        initial: false,
        params: { navSource: 'powertrain_screen' },
      });
    else navigation.navigate('CreateGroupContainer', { navSource: 'deviceList' });
  };
  const choices = [
    { label: 'Group', icon: 'format-list-group', isShown: canCreateGroup, open: openCreateGroup },
    { label: 'Powertrain', icon: 'shape-plus', isShown: canCreatePowertrain, open: openPowertrainEditor },
    { label: 'Device', icon: 'server-plus', isShown: props.showCreateDevice, open: () => {} },
  ];

  const change = ({ open }: { open: boolean }) => {
    if (open && isInPowertrain)
      dispatch(
        toast({
          title: '',
          message: 'Creating a powertrain or creating a group inside a powertrain is not allowed',
          kind: 'info',
        }),
      );
    else setIsOpen(open);
  };
  const actions = choices
    .filter(({ isShown }) => isShown)
    .map(({ label, icon, open }) => ({
      label,
      icon,
      size: 'small' as const,
      color: Colors.secondaryText,
      labelTextColor: usePrimaryTextColor ? Colors.primaryText : Colors.secondaryText,
      style: styles.action,
      testID: `${props.testID ?? ''}/${label.toUpperCase()}`,
      onPress: () => {
        VTHapticFeedback.soft();
        open();
      },
    }));
  return (
    <IsOpen value={isOpen}>
      <VTFab
        open={isOpen}
        visible={!hidden}
        icon={plus}
        actions={actions}
        onStateChange={change}
        style={[{ paddingBottom: bottom, paddingEnd: 8 }, props.style]}
        backdropColor={props.backdropColor}
        testID={props.testID}
      />
    </IsOpen>
  );
};

/** Memoised, because each drawing starts all animations of the button again. */
export const DeviceListFAB = memo(ButtonWithChoices);

const styles = StyleSheet.create({ action: { backgroundColor: Colors.primary } });
