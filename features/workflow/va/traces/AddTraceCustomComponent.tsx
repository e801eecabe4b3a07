/*
 * Lets the user pick extra traces in two steps: a list of devices, and after a press the sensors
 * of that device with checkboxes. Ticks go to the trace list in the store, and an effect copies
 * them from there into the selectedTraces setting. The device list reads that setting to highlight
 * devices with a chosen sensor. Which of the two steps is shown is local state, so it is lost when
 * the component unmounts, while the ticks stay.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSheetHeaderDivider } from '@/components/kit/VTBottomSheet/BottomSheetHeaderDivider';
import { sheetScrollComponent } from '@/components/kit/VTBottomSheet/sheetScrollComponent';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { Colors } from '@/components/theme/Colors';
import { deviceHeight } from '@/components/theme/metrics';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { deepEqual } from '@/core/utils/deep';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { selectCachedDevices } from '@/features/device/assets/public';
import { addTraceUnavailalbeText } from '../constants';
import { VAMasterControllerActions } from '../controller/actions';
import { getVAQSettingsState, getVATraceListState } from '../selectors';
import { VASettingsTestIDs } from '../testIds';
import type { VASensorListDevice, VATraceEntry } from '../types';
import { VAAddTracetActions } from './actions';

type TraceDevice = VASensorListDevice<VATraceEntry>;

/**
 * All ids in this sheet start with the path of the sheet and ADD_TRACE. Device and sensor names
 * become part of the id, so the whole path is normalised after joining.
 */
const idOf = (...names: string[]) =>
  convertToUpperCaseAndReplace([VASettingsTestIDs.BOTTOM_SHEET, 'ADD_TRACE', ...names].join('/'));

interface AddTraceDeviceItemProps {
  traceDevice: TraceDevice;
  /**
   * Position in fullVAAddTraceList, not the device id: the press hands it back so that the parent
   * can look the device up.
   */
  index: number;
  onPress: (index: number) => void;
  isChildTraceSelected: boolean;
  testID: string;
}

const AddTraceDeviceItem = (props: AddTraceDeviceItemProps) => {
  const { traceDevice, index, onPress, isChildTraceSelected, testID } = props;
  // A chosen device is filled with the primary colour, so its name and caret switch to the
  // background colour to stay readable.
  const color = isChildTraceSelected ? Colors.background : Colors.primaryText;
  return (
    <VTTouchableRipple role="button" onPress={() => onPress(index)} testID={testID}>
      <VTHStack style={[styles.device, isChildTraceSelected && styles.chosenDevice]}>
        <VTText numberOfLines={1} ellipsizeMode="middle" color={color} style={styles.name}>
          {traceDevice.deviceName}
        </VTText>
        <VTIcon type="FontAwesome" name="caret-right" size={16} color={color} />
      </VTHStack>
    </VTTouchableRipple>
  );
};

const Devices = ({ open }: { open: (index: number) => void }) => {
  const { status, fullVAAddTraceList: devices } = useAppSelector(getVATraceListState);
  const { selectedTraces } = useAppSelector(getVAQSettingsState);
  const dispatch = useAppDispatch();
  const { slug = '' } = useSlugContext();
  const store = useAppStore();
  // Reads the cached devices from the store at the moment of the press. A selector would render
  // this list again whenever the devices change, though only the retry needs them.
  const retry = () => dispatch(VAAddTracetActions._getAddTraceList(slug, selectCachedDevices(store.getState())));
  // A device counts as chosen if one of its sensors equals a selected trace. They are compared by
  // content, since the entry in the settings need not be the same object as the one in the list.
  const isChosen = ({ sensorList }: TraceDevice) =>
    selectedTraces.some(trace => sensorList.some(sensor => deepEqual(sensor, trace)));
  // The data doesn't change when a trace is chosen, so extraData has to tell the list to draw its
  // rows again; without it the highlight would lag behind. An empty list offers a retry only after
  // an error and otherwise stays blank, as it may still be loading.
  return (
    <VTView style={styles.list}>
      <VTFlashList
        data={devices}
        extraData={selectedTraces}
        keyExtractor={({ deviceID }) => String(deviceID)}
        renderScrollComponent={sheetScrollComponent}
        renderItem={({ item, index }) => (
          <AddTraceDeviceItem
            traceDevice={item}
            index={index}
            onPress={open}
            isChildTraceSelected={isChosen(item)}
            testID={idOf(item.deviceName)}
          />
        )}
        ListFooterComponent={<VTPadder padding={20} />}
        ListEmptyComponent={status === 'ERROR' ? <UnreadNotice text={addTraceUnavailalbeText} onRetry={retry} /> : null}
      />
    </VTView>
  );
};

const Sensors = ({ device, close }: { device: TraceDevice; close: () => void }) => {
  const dispatch = useAppDispatch();
  // The checkboxes follow the trace list itself, not the copy in the settings, so a tick doesn't
  // depend on the effect that makes the copy.
  const { _selectedAddTrace: ticked } = useAppSelector(getVATraceListState);
  // The action takes a list of sensors, so a single tick is sent as a list of one, with the device
  // it belongs to.
  const toggle = (sensor: VATraceEntry, isSelected: boolean) =>
    dispatch(VAAddTracetActions.toggleTraceSensorsSelect(sensor.deviceID, [sensor], isSelected));
  // A sensor is known by its datapoints: the ids 3 and 4 give the key 3_4, and a box is ticked if
  // an entry with equal dpids is among the ticked ones. Names can't serve for this, as two sensors
  // may have the same one. As with the devices, extraData makes the rows follow the ticks.
  return (
    <>
      <VTHStack style={styles.bar}>
        <VTIconButton icon="chevron-left" onPress={close} testID={idOf('BTN_BACK')} />
        <VTText fontWeight="medium" numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
          {device.deviceName}
        </VTText>
      </VTHStack>
      <BottomSheetHeaderDivider />
      <VTView style={styles.list}>
        <VTFlashList
          data={device.sensorList}
          extraData={ticked}
          keyExtractor={({ dpids }) => dpids.map(({ id }) => id).join('_')}
          renderScrollComponent={sheetScrollComponent}
          renderItem={({ item }) => (
            <VTCheckbox
              text={item.name}
              numberOfLines={1}
              ellipsizeMode="middle"
              value={ticked.some(({ dpids }) => deepEqual(dpids, item.dpids))}
              onValueChange={isSelected => toggle(item, isSelected)}
              viewStyle={styles.sensor}
              testID={idOf(device.deviceName, item.name)}
            />
          )}
          ListFooterComponent={<VTPadder padding={50} />}
          ListEmptyComponent={<VTNoRecords customMessage="No sensors found for this device" />}
        />
      </VTView>
    </>
  );
};

/** Up to three other readings can be drawn over the trendline. */
export const AddTraceCustomComponent = () => {
  const dispatch = useAppDispatch();
  const { fullVAAddTraceList, _selectedAddTrace } = useAppSelector(getVATraceListState);
  // Null means that the device list is shown. Zero is the first device, so the check below
  // compares with null and not by truthiness.
  const [opened, setOpened] = useState<number | null>(null);
  // Also runs when the sheet content mounts, so the setting is brought in line with the ticks even
  // before the first press. From then on it runs whenever the ticked list is a new one, which
  // includes the removal of a tick.
  useEffect(() => {
    dispatch(VAMasterControllerActions.modifyVASetting('selectedTraces', _selectedAddTrace));
  }, [dispatch, _selectedAddTrace]);
  // If the list has become shorter and nothing is left at this position, device is undefined and
  // the device list appears instead of an empty page.
  const device = opened === null ? undefined : fullVAAddTraceList[opened];
  return device ? <Sensors device={device} close={() => setOpened(null)} /> : <Devices open={setOpened} />;
};

/**
 * The lists need a parent with a fixed height to know which rows to draw, hence 80% of the device
 * height. The flex of name gives a long name the remaining width, so that it is shortened in the
 * middle and the caret stays visible.
 */
const styles = StyleSheet.create({
  list: { height: deviceHeight * 0.8 },
  device: {
    minHeight: 48,
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.borderGrey,
  },
  chosenDevice: { backgroundColor: Colors.primary },
  name: { flex: 1 },
  bar: { alignItems: 'center', paddingEnd: 16 },
  sensor: { alignSelf: 'flex-start', paddingHorizontal: 12, minHeight: 50 },
});
