// Where the speed comes from when it isn't detected: typed by hand, or a datapoint of a sensor.
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTNumberInput } from '@/components/kit/VTNumberInput/VTNumberInput';
import { VTRadioButton } from '@/components/kit/VTRadioButton/VTRadioButton';
import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import type { AppNavigation } from '@/core/navigation';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { selectCachedDevices } from '@/features/device/assets/public';
import { WaitForWholeDeviceListLoad } from '@/features/device/assets/views';
import { datapointActions } from '@/features/device/records/public';
import { PowertrainActions } from '../form/actions';
import { selectPowertrainForm } from '../selectors';
import { PowertrainTestIDs as Ids } from '../testIds';
import { useIsRestricted } from '../useIsRestricted';
import { selectDatapointName } from './options';

/** The names of a saved powertrain's datapoints are known once its sensor was asked. */
const useDatapointsOfSavedDevice = () => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const slug = useLatestRef(useSlugContext().slug);
  useEffect(() => {
    const { mode, cpmDeviceId } = selectPowertrainForm(store.getState());
    if (mode === 'edit' && cpmDeviceId.value && slug.current)
      dispatch(datapointActions.fetchDatapoints({ deviceId: cpmDeviceId.value, slug: slug.current }));
    return () => void dispatch(datapointActions.resetDatapoints());
  }, [dispatch, store, slug]);
};

const ManualSpeed = ({ isFixed }: { isFixed: boolean }) => {
  const dispatch = useAppDispatch();
  const { value, error } = useAppSelector(state => selectPowertrainForm(state).defaultCPM);
  return (
    <VTNumberInput
      inputValue={value}
      setInputValueStr={text => dispatch(PowertrainActions.updateDefaultCPM(text))}
      realtimeValueChangeCallback
      ignoreFirstRender
      acceptDecimal
      allowBlank
      minValue={0}
      disabled={isFixed}
      error={error}
      testID={Ids.INPUT_NUM}
    />
  );
};

const DeviceDatapoint = ({ navigation }: { navigation: AppNavigation }) => {
  const { value: deviceId, error: deviceError } = useAppSelector(state => selectPowertrainForm(state).cpmDeviceId);
  const { value: dpid, error: datapointError } = useAppSelector(state => selectPowertrainForm(state).cpmGlobalDpid);
  const devices = useAppSelector(selectCachedDevices);
  // Not within the selector: that would search thousands of sensors at every action, so at each key press.
  const deviceName = useMemo(() => devices.find(({ id }) => id === deviceId)?.name, [devices, deviceId]);
  const datapointName = useAppSelector(state => selectDatapointName(state, dpid));
  return (
    <VTView style={styles.device}>
      <VTView>
        <VTBottomSheetField
          label="Select Device"
          selectedOptionText={deviceName ?? 'No Device Selected'}
          onPress={() => navigation.navigate('SelectDeviceScreen')}
          testID={Ids.SELECT_DEVICE}
        />
        <VTErrorText error={deviceError} />
      </VTView>
      <VTView>
        <VTBottomSheetField
          label="Select Datapoints"
          selectedOptionText={datapointName ?? 'No Datapoint Selected'}
          onPress={() => navigation.navigate('SelectDatapointScreen')}
          testID={Ids.SELECT_DATAPOINT}
        />
        <VTErrorText error={datapointError} />
      </VTView>
    </VTView>
  );
};

export const PowerTrainManualDeviceDatapoint = ({ navigation }: { navigation: AppNavigation }) => {
  const dispatch = useAppDispatch();
  const isManual = useAppSelector(state => selectPowertrainForm(state).isManual);
  const isFixed = useIsRestricted();
  const [needsDevices] = useState(!isManual);
  useDatapointsOfSavedDevice();

  const choose = (manual: boolean) => {
    if (!isFixed && manual !== isManual) dispatch(PowertrainActions.updateIsManual(manual));
  };
  return (
    <VTView style={styles.block}>
      {needsDevices ? <WaitForWholeDeviceListLoad /> : null}
      <VTRadioButton
        text="Manual (Hz)"
        value={isManual}
        onValueChange={() => choose(true)}
        disabled={isFixed}
        testID={`${Ids.BTN_PT_RADIO}/MANUAL`}
      />
      {isManual ? <ManualSpeed isFixed={isFixed} /> : null}
      <VTRadioButton
        text="Device Datapoint"
        value={!isManual}
        onValueChange={() => choose(false)}
        disabled={isFixed}
        testID={`${Ids.BTN_PT_RADIO}/DEVICE_DATAPOINT`}
      />
      {isManual ? null : <DeviceDatapoint navigation={navigation} />}
    </VTView>
  );
};

const styles = StyleSheet.create({ block: { gap: 8 }, device: { gap: 16 } });
