// What belongs to the whole powertrain: its group, name, speed range and speed source.
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTRadioButton } from '@/components/kit/VTRadioButton/VTRadioButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTextInput, type VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import type { AppNavigation } from '@/core/navigation';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { GroupSelection, GroupSelectionNote, useGroupPicks } from '@/features/device/groups/views';
import { selectOrgs } from '@/features/organisation/public';
import { PowertrainActions } from '../form/actions';
import { selectMode, selectPowertrainForm } from '../selectors';
import { PowerTrainManualDeviceDatapoint } from '../speedSource/PowerTrainManualDeviceDatapoint';
import { PowertrainTestIDs as Ids } from '../testIds';
import { useIsRestricted } from '../useIsRestricted';
import { SpeedRange } from './SpeedRange';
import { useSetGroup } from './useSetGroup';

const GroupField = () => {
  const { slug } = useSlugContext();
  // The picked group travels through the form's state: the callback dispatches it, and the
  // selectors below read it back for display.
  useGroupPicks(useSetGroup());
  // Selects the name and not the organisation object, so this component redraws only when the text
  // itself changes.
  const ownOrg = useAppSelector(state => selectOrgs(state)?.find(org => org.slug === slug)?.name);
  const group = useAppSelector(state => selectPowertrainForm(state).selectedGroupName.value) ?? '';
  const org = useAppSelector(state => selectPowertrainForm(state).selectedOrgName.value) ?? '';
  // The note appears only for a group of another organisation. An empty name, as before the first
  // pick, shows nothing.
  return (
    <>
      <GroupSelection selectedGroupName={group} testID={Ids.BOTTOMSHEET_FIELD_GROUP_SELECTION} />
      {org && org !== ownOrg ? <GroupSelectionNote groupOrPowertrain="powertrain" orgName={org} /> : null}
    </>
  );
};

const OverrideChoice = ({ isFixed }: { isFixed: boolean }) => {
  const dispatch = useAppDispatch();
  const isOverridden = useAppSelector(state => selectPowertrainForm(state).overrideCPM);
  const choose = (override: boolean) => {
    // Pressing the option that is already chosen must not dispatch, since the action runs the
    // reducer's override edit even when the value is the same.
    if (override !== isOverridden) dispatch(PowertrainActions.updateOverrideCPM(override));
  };
  // The order of the array fixes both the layout and the test IDs: "No" ends in /1 and "Yes" in
  // /2.
  return (
    <VTView>
      <VTText color={isFixed ? Colors.disabledText : undefined}>Override Speed Detection:</VTText>
      <VTHStack style={styles.options}>
        {[false, true].map((override, place) => (
          <VTRadioButton
            key={String(override)}
            text={override ? 'Yes' : 'No'}
            value={override === isOverridden}
            onValueChange={() => choose(override)}
            disabled={isFixed}
            testID={`${Ids.BTN_PT_RADIO}/${place + 1}`}
          />
        ))}
      </VTHStack>
    </VTView>
  );
};

/** Keeps its text itself: a key press draws nothing anew, unless something becomes wrong or right. */
const NameField = ({ onSubmit }: { onSubmit: () => void }) => {
  const dispatch = useAppDispatch();
  // The store is read directly because a selector on the name would subscribe this field to each
  // key press.
  const store = useAppStore();
  // The initialiser runs once per mount, and `defaultValue` sets only the first text. A name that
  // is loaded or reset later does not show until the field is mounted again, so the form's state
  // should be filled before this is drawn.
  const [firstName] = useState(() => selectPowertrainForm(store.getState()).name.value ?? '');
  const error = useAppSelector(state => selectPowertrainForm(state).name.error);
  // Text flows one way, from the input to the store. `submitBehavior="submit"` reports the key
  // without blurring the input, so focus can pass straight to the speed range and the keyboard
  // needn't close in between.
  return (
    <VTTextInput
      label="Name of Powertrain"
      autoFocus
      autoCapitalize="words"
      defaultValue={firstName}
      onChangeText={text => dispatch(PowertrainActions.modifyPowertrainFormValues('name', text))}
      returnKeyType="next"
      submitBehavior="submit"
      onSubmitEditing={onSubmit}
      formLessError={error}
      testID={Ids.INPUT_PT_NAME}
    />
  );
};

/**
 * Puts the parts together and holds the one ref they share: `SpeedRange` attaches it to its
 * minimum input, and submitting the name focuses that input. The parts read their values from the
 * store themselves, so this component redraws only for the mode, the restriction and the override.
 */
export const PowertrainForm = ({ navigation }: { navigation: AppNavigation }) => {
  // When editing, `GroupField` isn't mounted at all, so its listener for group picks doesn't run
  // either and the group can't be changed from here.
  const isEdit = useAppSelector(selectMode) === 'edit';
  const isFixed = useIsRestricted();
  const isOverridden = useAppSelector(state => selectPowertrainForm(state).overrideCPM);
  const rangeRef = useRef<VTTextInputRef>(null);
  return (
    <VTView style={styles.form}>
      {isEdit ? null : <GroupField />}
      <NameField onSubmit={() => rangeRef.current?.textInput?.focus()} />
      <SpeedRange firstRef={rangeRef} isFixed={isFixed} />
      <OverrideChoice isFixed={isFixed} />
      {isOverridden ? <PowerTrainManualDeviceDatapoint navigation={navigation} /> : null}
    </VTView>
  );
};

const styles = StyleSheet.create({ form: { gap: 16 }, options: { gap: 40 } });
