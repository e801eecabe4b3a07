import { StyleSheet } from 'react-native';
import { VTFieldLabelText } from '@/components/kit/VTBottomSheetField/VTFieldLabelText';
import { VTNumberInput } from '@/components/kit/VTNumberInput/VTNumberInput';
import { getConvertedFreqValue } from '@/core/signal/units';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { toSafeNumber } from '@/core/utils/numbers';
import { fallbackOrderToCPM } from '../charts/speedText';
import { freqValueDecimalPrecision } from '../constants';
import { VAMasterControllerActions } from '../controller/actions';
import { getUpdatedSpeedSelectedEvent } from '../controller/selectedEvent';
import { getVAMasterControllerState } from '../selectors';
import { useIsOfflineVA } from './selectors';

/** The speed at which the machine ran during the chosen event, where the sensor had it wrong. */
export const VASpeedSelector = () => {
  const dispatch = useAppDispatch();
  const { qSettings, trendlineState } = useAppSelector(getVAMasterControllerState);
  const isOffline = useIsOfflineVA();
  const { selectedEvent } = qSettings;
  const unit = fallbackOrderToCPM(qSettings.frequencyUnit);
  const shown = toSafeNumber(
    getConvertedFreqValue(toSafeNumber(selectedEvent.speedHz), 'Hz', unit),
    freqValueDecimalPrecision,
  );
  const change = (speed: number) => {
    // The field also reports its rounded value when it is left without a change: that is no correction.
    if (speed === shown) return;
    console.info(`Displayable Event Speed changed to: ${speed}`);
    const event = getUpdatedSpeedSelectedEvent(selectedEvent, getConvertedFreqValue(speed, unit, 'Hz'));
    dispatch(VAMasterControllerActions.modifyVASetting('selectedEvent', event));
  };
  const { status } = trendlineState;
  return (
    <>
      <VTFieldLabelText label={`Speed ${unit}`} disabled={isOffline} />
      {/* The key makes a new field for each speed: an emptied field returns to its first value, which has to be this
          event's speed. */}
      <VTNumberInput
        key={shown}
        inputValue={shown}
        setInputValueNum={change}
        minValue={0}
        acceptDecimal
        decimalPlacesAllowed={freqValueDecimalPrecision}
        disabled={isOffline || status !== 'SUCCESS' || selectedEvent.eventID === null}
        textInputStyle={styles.speed}
        isLoading={!isOffline && (status === 'INIT' || status === 'PROGRESS')}
      />
    </>
  );
};

const styles = StyleSheet.create({ speed: { width: 120 } });
