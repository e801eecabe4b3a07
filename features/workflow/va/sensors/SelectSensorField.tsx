/*
 * Shows the current sensor choice as a pressable field. One read of the controller state supplies
 * the source, the selected sensors and the live data, from which the text, the mark on the right
 * and the disabled state are worked out while drawing. The press itself is left to the caller's
 * `onPress`. In live mode the field is for reading only.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VANavigationSource } from '@/core/config/enums';
import { useAppSelector } from '@/core/store';
import type { VAMasterControllerState } from '../controller/reducer';
import { getVAMasterControllerState } from '../selectors';
import { isOffline, kindOf } from '../vaSource';
import {
  getSensorAndDatapointFieldText,
  getSensorFieldText,
  getSensorOnlyFieldText,
  getUnprovOfflineSensorFieldText,
} from './fieldTexts';

/**
 * The order of the cases matters. An offline source is named from its live data before the
 * selection is looked at. A 'datapoint' choice with a sensor but no datapoint yet fails the second
 * test and ends at the last line, which names the sensors alone. An empty text becomes 'Loading'.
 */
const textOf = ({ vaSource, qSettings, vaLiveModeSensorDataWithMetadata }: VAMasterControllerState): string => {
  const { selectedSensors, selectedSensorDatapoint } = qSettings;
  const [first] = selectedSensors;
  const { choice } = kindOf(vaSource);
  if (isOffline(vaSource)) return getUnprovOfflineSensorFieldText(vaSource, vaLiveModeSensorDataWithMetadata);
  if (choice === 'datapoint' && first && selectedSensorDatapoint)
    return getSensorAndDatapointFieldText(first, selectedSensorDatapoint);
  if (choice === 'device' && first) return getSensorOnlyFieldText(first) || 'Loading';
  return getSensorFieldText(selectedSensors) || 'Loading';
};

/**
 * Live mode is tested first, so a live field shows no spinner even while it is disabled.
 */
const RightMark = ({ isLive, isDisabled }: { isLive: boolean; isDisabled: boolean }) => {
  if (isLive) return null;
  if (isDisabled) return <VTSpinner size={16} />;
  return <VTIcon type="FontAwesome" name="caret-right" size={16} color={Colors.darkGrey} />;
};

/** Names what is analysed, and leads to another choice. */
export const SelectSensorField = ({ onPress, testID }: { onPress: () => void; testID?: string }) => {
  const controller = useAppSelector(getVAMasterControllerState);
  const { vaSource, qSettings, routeParamSettings } = controller;
  // An offline source needs no selected sensors. For any other, an empty selection means there is
  // nothing to name yet: the field is dimmed, can't be pressed and shows a spinner unless live.
  const isDisabled = !isOffline(vaSource) && qSettings.selectedSensors.length === 0;
  // Without route parameters this is false. When true, `pointerEvents` blocks touches for the
  // whole field, whatever `isDisabled` says.
  const isLive = routeParamSettings?.navSource === VANavigationSource.LIVE_MODE;
  // A single name is shortened in the middle, which keeps its start and end readable; a list of
  // sensors is cut at its tail.
  const isOneDevice = kindOf(vaSource).choice !== 'sensors';
  return (
    <VTView style={!isOneDevice && styles.margins} pointerEvents={isLive ? 'none' : 'auto'}>
      <VTText fontSize="h4" fontWeight="medium" style={styles.label}>
        Sensor
      </VTText>
      <TouchableOpacity
        onPress={onPress}
        disabled={isDisabled}
        style={[styles.field, isDisabled && styles.disabled]}
        testID={testID}
        accessibilityLabel={testID}
        accessibilityRole="button"
      >
        {isLive ? (
          <VTView style={styles.ring}>
            <VTView style={styles.dot} />
          </VTView>
        ) : null}
        <VTText numberOfLines={1} ellipsizeMode={isOneDevice ? 'middle' : 'tail'} style={styles.text}>
          {textOf(controller)}
        </VTText>
        <RightMark isLive={isLive} isDisabled={isDisabled} />
      </TouchableOpacity>
    </VTView>
  );
};

const styles = StyleSheet.create({
  margins: { marginHorizontal: 8 },
  label: { marginStart: 12, marginBottom: 2 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: Colors.borderGrey,
    borderRadius: 20,
    backgroundColor: Colors.background,
  },
  disabled: { opacity: 0.4 },
  text: { flex: 1 },
  ring: {
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 1.5,
    borderColor: Colors.severityCritical,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: Colors.severityCritical },
});
