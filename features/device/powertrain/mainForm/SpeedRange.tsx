/*
 * Draws the minimum and maximum speed as two linked number inputs. Each sends its text to the
 * form's state under its own key and takes its error from there, while the value of the other one
 * serves as its limit. Focus runs from the caller through `firstRef` to the minimum, and on submit
 * to the maximum.
 */
import { type RefObject, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { VTNumberInput } from '@/components/kit/VTNumberInput/VTNumberInput';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import type { VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { PowertrainActions } from '../form/actions';
import { selectPowertrainForm } from '../selectors';
import { PowertrainTestIDs } from '../testIds';

const lowestRPM = 1;
/**
 * Empty text must become undefined and not 0, which `Number('')` would give. An empty maximum
 * would otherwise limit the minimum to 0.
 */
const numberOf = (text: string | undefined) => (text ? Number(text) : undefined);

interface SpeedRangeProps {
  firstRef: RefObject<VTTextInputRef | null>;
  isFixed: boolean;
}

export const SpeedRange = ({ firstRef, isFixed }: SpeedRangeProps) => {
  const dispatch = useAppDispatch();
  const min = useAppSelector(state => selectPowertrainForm(state).rpmMin);
  const max = useAppSelector(state => selectPowertrainForm(state).rpmMax);
  const lastRef = useRef<VTTextInputRef>(null);
  // Shared by both inputs so that they behave alike; `allowBlank` matters because either limit may
  // be empty while the other is typed.
  const rules = {
    acceptDecimal: true,
    allowBlank: true,
    realtimeValueChangeCallback: true,
    ignoreFirstRender: true,
    disabled: isFixed,
  };
  // With a minimum of 500 the second input accepts 500 and up; with none it falls back to 1. The
  // maximum has no upper limit.
  return (
    <VTHStack style={styles.row}>
      <VTView style={styles.end}>
        <VTNumberInput
          {...rules}
          labelText="RPM Range - Min"
          inputValue={min.value}
          setInputValueStr={text => dispatch(PowertrainActions.modifyPowertrainFormValues('rpmMin', text))}
          minValue={lowestRPM}
          maxValue={numberOf(max.value)}
          textInputRef={firstRef}
          onSubmitEditing={() => lastRef.current?.textInput?.focus()}
          error={min.error}
          testID={PowertrainTestIDs.INPUT_PT_RANGE_MIN}
        />
      </VTView>
      <VTView style={styles.end}>
        <VTNumberInput
          {...rules}
          labelText="RPM Range - Max"
          inputValue={max.value}
          setInputValueStr={text => dispatch(PowertrainActions.modifyPowertrainFormValues('rpmMax', text))}
          minValue={numberOf(min.value) ?? lowestRPM}
          textInputRef={lastRef}
          error={max.error}
          testID={PowertrainTestIDs.INPUT_PT_RANGE_MAX}
        />
      </VTView>
    </VTHStack>
  );
};

const styles = StyleSheet.create({ row: { gap: 20, alignItems: 'flex-start' }, end: { flex: 1 } });
