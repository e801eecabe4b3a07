/*
 * Shows a form that creates a device group from a typed name and a chosen parent group. The parent
 * comes from useTarget, the name from local state, and a press on Save dispatches the request. Its
 * status comes back through the store: the button shows it as loading, and an effect closes the
 * screen once a group that was saved here has succeeded. The header's back button and the phone's
 * back key share one way out, which is separate from the way out after a save.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { leaveUnasked, useAskedLeave } from '@/components/hooks/useAskedLeave';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { useBackKey } from '@/components/hooks/useBackKey';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { selectOrgs } from '@/features/organisation/public';
import { DeviceAndGroupListActions as Actions, selectGroupEdits, selectPathNow } from '@/features/device/assets/public';
import { CreateGroupTestIDs, type GroupPick, useGroupPicks } from '@/features/device/groups/public';
import { GroupSelection, GroupSelectionNote, useOpenGroup } from '@/features/device/groups/views';

const missingName = 'Enter group name';

/**
 * Keeps each pick together with the organisation it was made in. A pick made under slug "a" is
 * passed over as soon as the slug is "b", and the open group counts again, as it does before the
 * first pick.
 */
const useTarget = (slug: string | undefined): GroupPick => {
  const open = useOpenGroup();
  const [picked, setPicked] = useState<{ slug?: string; pick: GroupPick }>();
  useGroupPicks(pick => setPicked({ slug, pick }));
  // A link may change the organisation under an open form: its groups have other paths.
  return picked && picked.slug === slug ? picked.pick : open;
};

export const CreateGroupContainer = ({ navigation, route }: ScreenProps<'CreateGroupContainer'>) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  // Stays undefined while the organisations are not loaded or none has this slug. The note below
  // the group field then appears for any named organisation.
  const orgName = useAppSelector(state => selectOrgs(state)?.find(org => org.slug === slug)?.name);
  const status = useAppSelector(state => selectGroupEdits(state).createDeviceGroup.status);
  const { fqdgPath, selectedGroupName, selectedOrgName } = useTarget(slug);
  const [name, setName] = useState('');
  const [error, setError] = useState('');
  // A name of spaces only does not count as unsaved text.
  useUnsavedText(name.trim() !== '', 'the new group');

  // Goes back first and then on to the powertrain screen if the form was opened from there. The
  // empty object stands in for missing params, which could not be destructured.
  const leave = () => {
    navigation.goBack();
    const { navSource } = (route.params ?? {}) as { navSource?: string };
    if (navSource === 'powertrain_screen')
      navigation.navigate('FeaturesLayout', { screen: 'PowertrainsStack', params: { screen: 'PowertrainsScreen' } });
  };
  const leaveAsked = useAskedLeave(leave);
  useBackKey(leaveAsked);
  // leave is a new function on each render. Through the ref the effect below can call the newest
  // one without listing it as a dependency and running again each time.
  const latestLeave = useLatestRef(leave);
  // A ref, because nothing on screen depends on it. It stays true after a failed save, so a second
  // try that succeeds still closes the form.
  const hasSaved = useRef(false);
  useEffect(() => {
    if (status !== 'SUCCESS') return;
    // Runs for an answer to an earlier screen too, so that its success is not taken for the result
    // of this form.
    dispatch(Actions.CreateGroupResetState());
    // Leave only after a group that was saved here: the answer may belong to an earlier screen that was closed before
    // it came.
    if (hasSaved.current) leaveUnasked(latestLeave.current);
  }, [status, dispatch, latestLeave]);

  // The error follows the text: deleting the last character shows it, and typing one removes it.
  // An untouched form shows none until Save is pressed.
  const change = (text: string) => {
    setName(text);
    setError(text === '' ? missingName : '');
  };
  const save = () => {
    if (name === '') setError(missingName);
    else if (slug) {
      hasSaved.current = true;
      // The path is looked up in the state at the moment of the press, not in that of the last
      // render, since the group may have been picked a while ago.
      dispatch(Actions.createGroup({ slug, name, fq_dg_path: selectPathNow(store.getState(), fqdgPath) }));
    }
  };

  return (
    <VTSafeAreaView>
      <VTHeader
        navTitle="Create Group"
        navigation={navigation}
        onBackClicked={leaveAsked}
        testID={CreateGroupTestIDs.BTN_BACK}
      />
      <VTKeyboardAvoidingScrollView>
        <VTView style={styles.form}>
          <VTTextInput
            label="Group Name"
            autoFocus
            onChangeText={change}
            formLessError={error}
            testID={CreateGroupTestIDs.INPUT_CREATE_GROUP}
          />
          <GroupSelection
            selectedGroupName={selectedGroupName}
            testID={CreateGroupTestIDs.BOTTOMSHEET_FIELD_GROUP_SELECTION}
          />
          {selectedOrgName && selectedOrgName !== orgName ? (
            <GroupSelectionNote groupOrPowertrain="group" orgName={selectedOrgName} />
          ) : null}
          {/* A second press would fail, because the first one has taken the name. */}
          <VTButton loading={status === 'PROGRESS'} onPress={save}>
            Save
          </VTButton>
        </VTView>
      </VTKeyboardAvoidingScrollView>
    </VTSafeAreaView>
  );
};

/**
 * Fills the width up to 560 and is centred beyond that, so the fields do not stretch across a wide
 * screen.
 */
const styles = StyleSheet.create({ form: { padding: 20, gap: 20, width: '100%', maxWidth: 560, alignSelf: 'center' } });
