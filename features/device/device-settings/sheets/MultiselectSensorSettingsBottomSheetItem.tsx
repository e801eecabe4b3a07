/*
 * Draws one checkbox row of the accelerometer's battery logging sheet. The hours in the working
 * copy are first turned into option values, from which the row derives its tick, whether it is
 * refused, and the warning for an empty choice. A press dispatches only the pressed option's text.
 */
import { StyleSheet } from 'react-native';
import { SelectBottomSheetItem, SelectionType } from '@/components/kit/SelectBottomSheetItem/SelectBottomSheetItem';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { sameAsPower } from '../options/choices';
import { selectProfileDownload } from '@/features/device/records/public';
import { vibrationProperties } from '../schedule/rules';
import { DeviceSensorTestIDs } from '../testIds';
import { CurrentNewSensorSettingsActions as Actions } from '../workingCopy/actions';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { chosenLoggingOptions, isLoggingOptionRefused, loggingOptionText } from './loggingHourChoice';
import { loggingHoursKey, shouldHideSameAsPowerOptionForSensors } from './sameAsPowerRule';

/** One hour of the day at which a sensor on battery may log, or "Same as power". */
export const MultiselectSensorSettingsBottomSheetItem = ({ settingItem }: { settingItem: string }) => {
  const dispatch = useAppDispatch();
  const isSuperAdmin = useIsSuperAdmin();
  // Judged by the saved profile, not the working copy, so an option that was saved stays on offer
  // after the user unticks it.
  const isHidden = useAppSelector(state =>
    shouldHideSameAsPowerOptionForSensors(settingItem, loggingHoursKey, isSuperAdmin, selectProfileDownload(state)),
  );
  const hours = useAppSelector(state => vibrationProperties(selectWorkingCopy(state))?.logging_interval_bat_fe);
  // This return has to come after all hooks, because React needs them called in the same order on
  // each render.
  if (isHidden) return null;
  // Holds option values such as "6", not the profile's "06:00", so it can be compared with
  // settingItem directly.
  const chosen = chosenLoggingOptions(hours);
  // Serves as the label and as the value that is dispatched, so a change of wording here would
  // also change what is written to the profile.
  const text = loggingOptionText(settingItem);
  return (
    <>
      {settingItem === sameAsPower.value && chosen.length === 0 ? (
        <VTText color={Colors.error} style={styles.warning}>
          Select at-least one logging time
        </VTText>
      ) : null}
      <SelectBottomSheetItem
        selectionType={SelectionType.CHECK_BOX}
        text={text}
        isSelected={chosen.includes(settingItem)}
        isDisabled={isLoggingOptionRefused(settingItem, chosen)}
        onButtonPress={() => dispatch(Actions.modifyAccelerometerOtherThanDataPoints('logging_interval_bat_fe', text))}
        testID={`${DeviceSensorTestIDs.ACCELEROMETER_STRUCTURE_MIC}/LOGGING_TIME/${settingItem}`}
      />
    </>
  );
};

const styles = StyleSheet.create({ warning: { marginHorizontal: 20, marginTop: 10 } });
