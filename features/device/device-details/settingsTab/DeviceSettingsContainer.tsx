// The Settings tab of a sensor's details.
import { useState } from 'react';
import { VTToggleButton } from '@/components/component';
import { VTAccordion, VTButton, VTCard, VTIcon, VTScrollView, VTText } from '@/components/core';
import { useCanProvisionDevice } from '@/components/hooks/useCanProvisionDevice';
import { SIMSlotType } from '@/core/config/enums';
import { useAppSelector } from '@/core/store';
import { DEVICE } from '@/features/auth/public';
import { AccessDenied, CanAccess } from '@/features/auth/views';
import { selectProfileDownload } from '@/features/device/device-settings/public';
import { DevicePhotos } from '@/features/device/photos/views';
import { selectDeviceDetails } from '../details/selectors';
import type { TabBodyProps } from '../screens/tabBodyProps';
import { DeviceGeneralSettings } from './DeviceGeneralSettings';
import { DeviceNetworkSettings } from './DeviceNetworkSettings';
import { styles } from './styles';
import { TopRow } from './TopRow';
import { useReplaceUnit } from './useReplaceUnit';
import { useSavedProfile } from './useSavedProfile';

type TabProps = Pick<TabBodyProps, 'navigation' | 'testID'>;

const simSlots = [SIMSlotType.SIM1, SIMSlotType.SIM2];

const Sections = ({ navigation, testID, openId, setOpenId }: TabProps & SectionChoice) => {
  const [sim, setSim] = useState(SIMSlotType.SIM1);
  const section = (id: string) => ({
    id,
    expandedID: openId,
    onAccordionPress: (pressed: string) => setOpenId(pressed === openId ? '' : pressed),
  });
  return (
    <>
      <VTAccordion {...section('1')} title="General Settings" testID={`${testID}/GENERAL_SETTINGS`}>
        <DeviceGeneralSettings testID={`${testID}/GENERAL_SETTINGS`} />
      </VTAccordion>
      <VTAccordion
        {...section('2')}
        title="Network Settings"
        testID={`${testID}/NETWORK_SETTINGS`}
        RightComponent={
          openId === '2' ? (
            <VTToggleButton
              btnIndices={simSlots}
              buttonLabels={['SIM 1', 'SIM 2']}
              selectedIndex={sim}
              setSelectedIndex={setSim}
              containerStyle={styles.simChoice}
              testID={`${testID}/NETWORK_SETTINGS/BTN_TOGGLE`}
            />
          ) : null
        }
      >
        <DeviceNetworkSettings selectedSIM={sim} />
      </VTAccordion>
      <VTAccordion {...section('3')} title="Device Photos">
        <DevicePhotos navigation={navigation} />
      </VTAccordion>
    </>
  );
};

interface SectionChoice {
  /** At most one section is open; an empty text closes all. */
  openId: string;
  setOpenId: (id: string) => void;
}

const Settings = ({ navigation, testID }: TabProps) => {
  useSavedProfile();
  const [openId, setOpenId] = useState('');
  const { device, deviceId } = useAppSelector(selectDeviceDetails);
  const { status } = useAppSelector(selectProfileDownload);
  const replaceUnit = useReplaceUnit(navigation);
  const canProvision = useCanProvisionDevice();
  const isWaiting = status === 'INIT' || status === 'PROGRESS';

  const openSensors = () => {
    if (deviceId === undefined) return;
    navigation.push('DeviceSensorList', { deviceId, profileUUID: device?.device_profile_uuid });
  };
  const replace = () => {
    setOpenId('');
    replaceUnit();
  };

  return (
    <VTScrollView style={styles.page} contentContainerStyle={styles.content}>
      <TopRow testID={testID} />
      <Sections navigation={navigation} testID={testID} openId={openId} setOpenId={setOpenId} />
      <VTCard onPress={openSensors} enableHapticsOnPress style={styles.card} testID={`${testID}/DEVICE_SETTINGS`}>
        <VTText>Device Settings</VTText>
        <VTIcon name="caret-right" size={14} />
      </VTCard>
      {canProvision ? (
        <VTButton
          onPress={replace}
          loading={isWaiting}
          disabled={isWaiting}
          enableHaptics
          style={styles.replace}
          testID={`${testID}/BTN_REPLACE_UNIT`}
        >
          Replace Unit
        </VTButton>
      ) : null}
    </VTScrollView>
  );
};

export const DeviceSettingsContainer = (props: TabProps) => (
  <CanAccess action={DEVICE.VIEW_DETAILS} no={<AccessDenied isMobile />}>
    <Settings {...props} />
  </CanAccess>
);
