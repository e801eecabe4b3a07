/*
 * Draws one device of the selection list, with its sensors as checkboxes or as a single radio
 * button, depending on what the source lets the user choose. The list hands in a device, but the
 * row looks up its current marks in the store by id, so a toggle redraws the row without a new
 * `item` prop. Presses go up through the two handlers, and the changed marks come back through the
 * store.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTRadioButton } from '@/components/kit/VTRadioButton/VTRadioButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useOrientation } from '@/components/hooks/useOrientation';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector } from '@/core/store';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { getVASourceState } from '../selectors';
import type { VASensorListDevice, VASensorListEntry } from '../types';
import { kindOf } from '../vaSource';
import { DatapointPanel } from './DatapointPanel';
import { getDeviceSelectionState, hasDatapoints, isDeviceCheckboxDisabled } from './deviceState';
import { getDeviceWithMarks } from './listedDevice';

/**
 * The radio button sends `true` on each press, as it can't be unselected by itself; a checkbox
 * sends its new value.
 */
export interface VASelectSensorItemProps {
  item: VASensorListDevice;
  linkedDeviceCheckboxChecked: (item: VASensorListDevice, isSelected: boolean) => void;
  sensorCheckboxChecked: (item: VASensorListDevice, isSelected: boolean, sensor: VASensorListEntry) => void;
  testID: string;
}

const Row = ({ item: listed, ...others }: VASelectSensorItemProps) => {
  // Falls back to the device from the list when the lookup finds none. The result replaces `item`
  // in the props passed down, so the children and the handlers they call work with current marks.
  const item = useAppSelector(state => getDeviceWithMarks(state, listed.deviceID)) ?? listed;
  const props = { ...others, item };
  const { testID } = others;
  // 'sensors' gives checkboxes; every other choice gives the radio button. 'datapoint' adds a
  // panel that opens only when all sensors of the device are selected.
  const { choice } = kindOf(useAppSelector(getVASourceState));
  return (
    <VTView style={styles.row}>
      {choice === 'sensors' ? (
        <DeviceWithSensors {...props} />
      ) : (
        <>
          <OnlyDevice {...props} />
          {choice === 'datapoint' ? (
            <DatapointPanel
              key={item.deviceID}
              deviceID={item.deviceID}
              isOpen={getDeviceSelectionState(item) === true}
              testID={testID}
            />
          ) : null}
        </>
      )}
      {hasDatapoints(item) ? null : (
        <VTText fontSize="h4" color={Colors.darkGrey} style={styles.reason}>
          No datapoints for analysis
        </VTText>
      )}
    </VTView>
  );
};

/** Trend analysis takes one device as a whole. */
const OnlyDevice = ({ item, linkedDeviceCheckboxChecked, testID }: VASelectSensorItemProps) => (
  <VTRadioButton
    text={item.deviceName}
    numberOfLines={1}
    ellipsizeMode="middle"
    value={getDeviceSelectionState(item) === true}
    disabled={isDeviceCheckboxDisabled(item)}
    onValueChange={() => linkedDeviceCheckboxChecked(item, true)}
    testID={convertToUpperCaseAndReplace(`${testID}/${item.deviceName}`)}
  />
);

/**
 * `isSelected` on the sensor has three values here: true is checked, false is unchecked, and null
 * is unchecked and disabled. `onChange` is new on each drawing of the row but isn't compared, so
 * an undisturbed box keeps the function, and the `item` inside it, from its own last drawing.
 */
interface SensorBoxProps {
  sensor: VASensorListEntry;
  onChange: (isSelected: boolean) => void;
  testID: string;
}

/** Drawn anew only when its own sensor changes. */
const SensorBox = memo(
  ({ sensor, onChange, testID }: SensorBoxProps) => (
    <VTCheckbox
      text={sensor.name}
      value={sensor.isSelected === true}
      disabled={sensor.isSelected === null}
      onValueChange={onChange}
      viewStyle={styles.box}
      testID={testID}
    />
  ),
  (before, after) => before.sensor === after.sensor,
);

/**
 * The device box sums up its sensors: marks of true and false give 'indeterminate', while null for
 * all of them gives an unchecked, disabled box. A device without sensors is disabled as well.
 */
const DeviceWithSensors = ({
  item,
  linkedDeviceCheckboxChecked,
  sensorCheckboxChecked,
  testID,
}: VASelectSensorItemProps) => {
  const isLandscape = useOrientation() === 'LANDSCAPE';
  return (
    <>
      <VTCheckbox
        text={item.deviceName}
        numberOfLines={1}
        ellipsizeMode="middle"
        value={getDeviceSelectionState(item)}
        disabled={isDeviceCheckboxDisabled(item)}
        onValueChange={isSelected => linkedDeviceCheckboxChecked(item, isSelected)}
        textStyle={styles.device}
        viewStyle={styles.box}
        testID={convertToUpperCaseAndReplace(`${testID}/${item.deviceName}`)}
      />
      <VTView style={[styles.sensors, isLandscape && styles.besideEachOther]}>
        {item.sensorList.map((sensor, index) => (
          <SensorBox
            key={sensor.name}
            sensor={sensor}
            onChange={isSelected => sensorCheckboxChecked(item, isSelected, sensor)}
            testID={`${testID}/${item.deviceID}/${index}`}
          />
        ))}
      </VTView>
    </>
  );
};

/**
 * Only `item` is compared, so new handlers from the parent don't redraw a row; they must keep
 * working when an older one is called. The store hooks inside `Row` still redraw it when its marks
 * or the source change.
 */
export const VASelectSensorItem = memo(Row, (before, after) => before.item === after.item);

const styles = StyleSheet.create({
  row: {
    paddingVertical: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.borderGrey,
  },
  box: { alignSelf: 'flex-start' },
  device: { fontWeight: '500' },
  reason: { paddingStart: 52, paddingBottom: 8 },
  sensors: { paddingStart: 32 },
  besideEachOther: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
});
