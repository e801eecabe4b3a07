// The Settings tab of a sensor's details.
import { useState } from 'react';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { useCanProvisionDevice } from '@/components/hooks/useCanProvisionDevice';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector } from '@/core/store';
import { DEVICE } from '@/core/identity/rightNames';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import { UnreadProfile } from '@/features/device/device-settings/views';
import { selectProfileDownload, selectDeviceDetails } from '@/features/device/records/public';
import type { TabBodyProps } from '../screens/tabBodyProps';
import { SettingsSections } from './SettingsSections';
import { styles } from './styles';
import { TopRow } from './TopRow';
import { useReplaceUnit } from './useReplaceUnit';
import { useSavedProfile } from './useSavedProfile';

type TabProps = Pick<TabBodyProps, 'navigation' | 'testID'>;

/**
 * Joins the sections, the way to the sensor list and the replacing of the unit. The button waits
 * for the details and the profile, because replaceUnit hands on data from both.
 */
const Settings = ({ navigation, testID }: TabProps) => {
  // The request goes out in an effect, after the first render, so INIT together with a profile
  // uuid already counts as waiting below.
  useSavedProfile();
  // Kept here and not in the sections, because replacing the unit closes them too.
  const [openId, setOpenId] = useState('');
  const { device, deviceId, status: detailsStatus } = useAppSelector(selectDeviceDetails);
  const { status } = useAppSelector(selectProfileDownload);
  const replaceUnit = useReplaceUnit(navigation);
  const canProvision = useCanProvisionDevice();
  // A sensor that was never set up has no profile to wait for.
  const isProfileExpected = status === 'PROGRESS' || (status === 'INIT' && Boolean(device?.device_profile_uuid));
  // With the details at SUCCESS and the profile at INIT, a sensor without a profile uuid gives
  // false and one with 'p1' gives true. A download that ends in failure also ends the waiting.
  const isWaiting = detailsStatus === 'PROGRESS' || isProfileExpected;

  // The card can be pressed before the details are there, and then nothing happens. The id is
  // compared with undefined, so an id of 0 would still pass.
  const openSensors = () => {
    if (deviceId === undefined || !device) return;
    navigation.push('DeviceSensorList', { deviceId, profileUUID: device.device_profile_uuid });
  };
  // The sections close first, so the tab is found folded on return. They close as well when
  // replaceUnit refuses and only shows a message.
  const replace = () => {
    setOpenId('');
    replaceUnit();
  };

  return (
    <VTKeyboardAvoidingScrollView style={styles.page} contentContainerStyle={styles.content}>
      <TopRow testID={testID} />
      <UnreadProfile />
      <SettingsSections navigation={navigation} testID={testID} openId={openId} setOpenId={setOpenId} />
      <VTCard onPress={openSensors} enableHapticsOnPress style={styles.card} testID={`${testID}/DEVICE_SETTINGS`}>
        <VTText>Device Settings</VTText>
        <VTIcon type="FontAwesome" name="angle-right" size={22} color={Colors.darkGrey} />
      </VTCard>
      {canProvision ? (
        <VTButton
          onPress={replace}
          loading={isWaiting}
          disabled={isWaiting || !device}
          enableHaptics
          style={styles.replace}
          testID={`${testID}/BTN_REPLACE_UNIT`}
        >
          Replace Unit
        </VTButton>
      ) : null}
    </VTKeyboardAvoidingScrollView>
  );
};

/**
 * Settings is a component of its own inside the check, so its hooks, the profile request among
 * them, run only when CanAccess renders it.
 */
export const DeviceSettingsContainer = (props: TabProps) => (
  <CanAccess action={DEVICE.VIEW_DETAILS} no={<AccessDenied isMobile />}>
    <Settings {...props} />
  </CanAccess>
);
