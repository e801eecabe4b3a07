// What is known of a sensor, in sections of which at most one is open.
import { useState } from 'react';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { VTAccordion } from '@/components/kit/VTAccordion/VTAccordion';
import { SIMSlotType } from '@/core/config/enums';
import type { AppNavigation } from '@/core/navigation';
import { DevicePhotos } from '@/features/device/photos/views';
import { DeviceGeneralSettings } from './DeviceGeneralSettings';
import { DeviceNetworkSettings } from './DeviceNetworkSettings';
import { styles } from './styles';

interface SettingsSectionsProps {
  navigation: AppNavigation;
  testID?: string;
  /** An empty text closes all. */
  openId: string;
  /**
   * Takes '1', '2' or '3', the ids given to the sections below, or an empty text.
   */
  setOpenId: (id: string) => void;
}

/**
 * The order has to match the button labels further down, since the two lists are paired by
 * position.
 */
const simSlots = [SIMSlotType.SIM1, SIMSlotType.SIM2];

/**
 * The parent holds which section is open, but the chosen SIM is held here, outside the accordion,
 * so it outlasts the closing of the network section.
 */
export const SettingsSections = ({ navigation, testID, openId, setOpenId }: SettingsSectionsProps) => {
  const [sim, setSim] = useState(SIMSlotType.SIM1);
  // Builds the props that the accordions share. They all receive the same openId, so opening one
  // closes the other.
  const section = (id: string) => ({
    id,
    expandedID: openId,
    // With '1' open, a press on '2' passes '2', and a second press on '1' passes the empty text.
    onAccordionPress: (pressed: string) => setOpenId(pressed === openId ? '' : pressed),
  });
  // The SIM switch is drawn only while section '2' is open, as its choice changes nothing visible
  // otherwise.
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
