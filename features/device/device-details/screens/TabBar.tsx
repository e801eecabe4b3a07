/*
 * Draws the row of icons that switches between the tabs of a sensor's details. It keeps no state:
 * the screen tells it which tab is current and which is disabled, and a press hands the tab's key
 * back. Order and spoken labels come from tabTitles, so the bar follows the list of tabs by
 * itself, apart from its icons.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { DeviceDetailsTestIDs } from '../testIds';
import { type TabKey, tabKeys, tabTitles } from './tabs';

/**
 * Looked up by tab key, so a tab added to tabTitles needs an entry here too.
 */
const icons = {
  sensorDashboard: pictures.deviceDashboard,
  deviceData: pictures.deviceData,
  deviceSettings: pictures.deviceSettings,
  deviceLogs: pictures.deviceLogs,
  deviceLocation: pictures.deviceLocation,
};

interface TabBarProps {
  current: TabKey;
  /**
   * This tab is greyed and takes no presses; without a value, all of them can be pressed.
   */
  disabled?: TabKey;
  onPress: (tab: TabKey) => void;
}

export const TabBar = ({ current, disabled, onPress }: TabBarProps) => (
  <VTView style={styles.bar}>
    {tabKeys.map(key => (
      <TouchableOpacity
        key={key}
        disabled={key === disabled}
        onPress={() => onPress(key)}
        style={styles.tab}
        role="tab"
        aria-label={tabTitles[key]}
        aria-selected={key === current}
        testID={`${DeviceDetailsTestIDs.TAB}/${convertToUpperCaseAndReplace(key)}`}
      >
        <VTView style={[styles.icon, key === current && styles.currentIcon]}>
          <VTImage source={icons[key]} style={[styles.image, key === disabled && styles.disabledImage]} />
        </VTView>
      </TouchableOpacity>
    ))}
  </VTView>
);

/**
 * In a style array the later entry wins, which is how disabledImage replaces the tint set by
 * image. A radius of 23 is more than half of 45 and so makes the icon's background a full circle.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 54, backgroundColor: Colors.primaryVariant },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 45, height: 45, borderRadius: 23, alignItems: 'center', justifyContent: 'center' },
  currentIcon: { backgroundColor: Colors.secondary },
  image: { width: 26, height: 26, resizeMode: 'contain', tintColor: Colors.secondaryText },
  disabledImage: { tintColor: Colors.disabledText },
});
