// Edits the two ends of a range, or a single date, and hands them back only on Save.
import { useContext } from 'react';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { afterTurning } from '@/components/kit/Wheel/turning';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { isSmallDevice, isTablet } from '@/components/theme/metrics';
import { customThemePaper } from '@/components/theme/theme';
import { RangeEnd } from './range';
import { VTLongDateTimeText, VTShortDateTimeText } from './RangeTexts';
import { Saving } from './SaveButton';
import { makeStyles } from './styles';
import { useEditedRange } from './useEditedRange';
import { VTDatePicker } from './VTDatePicker';
import { VTDialogHeader } from './VTDialogHeader';
import { VTTimePicker } from './VTTimePicker';

export type VTDateTimePickerDialogProps = {
  timePickerVisible: boolean;
  setTimePickerVisible: (isVisible: boolean) => void;
  saveClicked: (from: Date, to: Date) => void;
  minDate: Date;
  maxDate: Date;
  fromDateTime: Date;
  toDateTime: Date;
  // Absent or 0: no limit.
  maxDateRangeMs?: number;
  errorText?: string;
  // One date only, the From.
  isNotRangeSelection?: boolean;
  setTimeButtonText?: string;
  isOnlyTimePicker?: boolean;
  // Some callers say which clock they want; the wheel keeps its 24-hour face.
  is24HourClock?: boolean;
  testID?: string;
};

const look = makeStyles(customThemePaper);

const useCardWidth = (isLandscape: boolean): number => {
  const { width } = useWindowDimensions();
  if (isLandscape) return Math.min(width, Math.max(550, width * (isTablet ? 0.55 : 0.7)));
  return width * (isTablet ? 0.54 : 0.9);
};

export const VTDateTimePickerDialog = (props: VTDateTimePickerDialogProps) => {
  const { isNotRangeSelection = false, errorText, testID = '' } = props;
  const edited = useEditedRange(props);
  const { range, tooLong } = edited;
  const isLandscape = useOrientation() === 'LANDSCAPE';
  const width = useCardWidth(isLandscape);
  const insets = useContext(SafeAreaInsetsContext);

  const close = () => {
    props.setTimePickerVisible(false);
    edited.selectEnd(RangeEnd.FROM);
  };
  const cancel = () => {
    edited.restore();
    close();
  };
  const save = () => {
    if (tooLong) return;
    VTHapticFeedback.soft();
    props.saveClicked(range.from, range.to);
    edited.commit();
    close();
  };

  const latestSave = useLatestRef(save);

  const texts = { startDateTime: range.from, endDateTime: range.to, isNotRangeSelection };
  const pickers = { initialDate: edited.date, minDate: edited.offered.min, maxDate: edited.offered.max };
  const saving = (
    <Saving
      text={props.setTimeButtonText ?? 'Save'}
      errorText={errorText}
      isRefused={tooLong}
      isLandscape={isLandscape}
      // A wheel that still turns first comes to rest: its time is the one that is meant.
      onPress={() => afterTurning(() => latestSave.current())}
      testID={`${testID}/BTN_SAVE`}
    />
  );
  const calendar = props.isOnlyTimePicker ? null : <VTDatePicker {...pickers} onDateSelected={edited.pickDay} />;
  const wheel = (
    <VTTimePicker
      {...pickers}
      backgroundColor={Colors.backgroundSecondary}
      onTimeChange={edited.pickTime}
      testID={`${testID}/TIME_PICKER`}
    />
  );

  return (
    <VTModal visible={props.timePickerVisible} onRequestClose={cancel}>
      <Pressable
        style={[look.backdrop, { paddingTop: insets?.top, paddingBottom: insets?.bottom }]}
        onPress={cancel}
        accessible={false}
        focusable={false}
      >
        {/* Takes its own presses, so that they never reach the backdrop. */}
        <Pressable style={[look.card, { width }]} accessible={false} focusable={false}>
          <VTDialogHeader
            dialogTitle={isLandscape ? <VTShortDateTimeText {...texts} /> : 'Date'}
            rightComponent={
              isNotRangeSelection ? null : (
                <VTToggleButton
                  btnIndices={[RangeEnd.FROM, RangeEnd.TO]}
                  buttonLabels={['From', 'To']}
                  selectedIndex={edited.end}
                  // What still turns is meant for the end that was seen.
                  setSelectedIndex={end => afterTurning(() => edited.selectEnd(end))}
                  testID={`${testID}/BTN_TOGGLE`}
                />
              )
            }
          />
          {/* Low phones have less height than all of it takes; the button stays in view. */}
          <VTScrollView style={styles.body} bounces={false}>
            {isLandscape || isSmallDevice ? null : <VTLongDateTimeText {...texts} />}
            {isLandscape ? (
              <VTView style={styles.sideBySide}>
                {calendar}
                <VTView style={styles.besideCalendar}>
                  {wheel}
                  {saving}
                </VTView>
              </VTView>
            ) : (
              <VTView style={styles.column}>
                {calendar}
                {wheel}
              </VTView>
            )}
          </VTScrollView>
          {isLandscape ? null : saving}
        </Pressable>
      </Pressable>
    </VTModal>
  );
};

const styles = StyleSheet.create({
  body: { flexGrow: 0 },
  column: { alignItems: 'center', paddingTop: 8 },
  sideBySide: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', paddingVertical: 8 },
  besideCalendar: { alignItems: 'center', gap: 8 },
});
