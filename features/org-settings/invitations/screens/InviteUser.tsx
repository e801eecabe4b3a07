/*
 * Draws the invitation form and holds what was entered until it is valid and sent. The fields
 * check themselves with `formRules` while they are edited; role and organisations are chosen in
 * the bottom sheet. `send` checks all four together and passes the form to `useInvitation`, which
 * calls `leave` after a success. `leave` also runs when the user may no longer update the
 * organisation, whereas the header and the back handler go through `leaveAsked`.
 */
import { leaveUnasked, useAskedLeave } from '@/components/hooks/useAskedLeave';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { useIsRunning } from '@/components/hooks/useIsRunning';
import type { ScreenProps } from '@/core/navigation';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTErrorText } from '@/components/kit/VTErrorText/VTErrorText';
import type { VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { SearchableScreenBackHandler } from '@/components/screen-state/SearchableScreenBackHandler';
import { VTBottomSheetField } from '@/components/kit/VTBottomSheetField/VTBottomSheetField';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTHapticFeedback } from '@/components/utility';
import { useAppSelector } from '@/core/store';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { ORGANISATION } from '@/core/identity/rightNames';
import { orgFieldText } from '../../pickers/orgChoices';
import { useOrgChoices } from '../../pickers/useOrgChoices';
import { selectRoles } from '../../selectors';
import { UnreadSettings } from '../../UnreadSettings';
import { InviteUserEmail } from '../components/InviteUserEmail';
import { InviteUserRole } from '../components/InviteUserRole';
import { InviteUserUsername } from '../components/InviteUserUsername';
import { OrgSubOrgList } from '../components/OrgSubOrgList';
import { emailError, orgsError, roleError, userNameError } from '../formRules';
import { InviteUserTestIDs } from '../testIds';
import { InviteUserActions } from '../actions';
import { useInvitation } from '../useInvitation';

/**
 * A missing message means either that the field is fine or that it hasn't been checked yet.
 */
interface FieldErrors {
  name?: string;
  email?: string;
  role?: string;
  orgs?: string;
}

/**
 * One shared empty array, so that renders without a choice keep the same reference.
 */
const nowhere: readonly string[] = [];

export const InviteUser = ({ navigation }: ScreenProps<'InviteUser'>) => {
  const { slug, tree, labels, isInSubOrg } = useOrgChoices();
  const [name, setName] = useState('');
  const [email, setEmail] = useState('');
  const [role, setRole] = useState('');
  const roles = useAppSelector(selectRoles);
  // A link may change the organisation under an open form: the places of the last one go, what was typed stays.
  const [places, setPlaces] = useState({ slug, ids: nowhere });
  // A choice counts only for the organisation it was made in. With places stored for 'acme' and a
  // slug that is now 'beta' the form sees none; back in 'acme' they return, unless others were
  // chosen meanwhile.
  const orgIds = places.slug === slug ? places.ids : nowhere;
  const [errors, setErrors] = useState<FieldErrors>({});
  const emailField = useRef<VTTextInputRef>(null);
  // Lays one field's message over the others, and an explicit `undefined` clears it. The updater
  // reads the latest errors itself, so `say` needs no dependencies and stays the same function.
  const say = useCallback((error: FieldErrors) => setErrors(others => ({ ...others, ...error })), []);

  // The sheet is reached through a shared ref and isn't part of this screen, so it is closed here
  // before going back. The function is memoised because the effect below and the one in
  // `useInvitation` depend on it.
  const leave = useCallback(() => {
    bottomSheetRef.current?.getRef().current?.forceClose();
    leaveUnasked(navigation.goBack);
  }, [navigation]);
  const leaveAsked = useAskedLeave(leave);
  // Every answer but ALLOW makes the screen leave, also when the right is lost while the form is
  // open.
  const isAllowed = useCheckAccess(ORGANISATION.UPDATE) === AccessPermit.ALLOW;
  useEffect(() => {
    if (!isAllowed) leave();
  }, [isAllowed, leave]);
  const invite = useInvitation(leave);
  const isSending = useIsRunning(InviteUserActions.inviteUser.type);
  // Blanks alone don't count as unsaved text, and neither does a chosen role or organisation.
  useUnsavedText((name + email).trim() !== '', 'the invitation');

  const changeName = (text: string) => {
    setName(text);
    // Checks `text`, since `name` still has the old value until the next render.
    say({ name: userNameError(text) });
  };
  const submitName = () => {
    say({ name: userNameError(name) });
    // The focus moves on even if the name is wrong; its message stays at the field.
    emailField.current?.textInput?.focus();
  };
  const changeEmail = (text: string) => {
    // Lowered but not trimmed, so an address followed by a space is reported as invalid.
    setEmail(text.toLowerCase());
    say({ email: emailError(text.toLowerCase()) });
  };
  const submitEmail = () => {
    say({ email: emailError(email) });
    // A wrong address keeps the keyboard open for correcting it.
    if (!emailError(email)) Keyboard.dismiss();
  };
  // Has to stay the same function between renders, because the memoised list in `InviteUserRole`
  // depends on it.
  const chooseRole = useCallback(
    (roleName: string) => {
      setRole(roleName);
      say({ role: undefined });
    },
    [say],
  );
  // The open sheet keeps the `chooseOrgs` of the render that opened it. Its ticks are thus stored
  // under the slug of that time, and don't count for an organisation that a link has led to since.
  const chooseOrgs = (ids: string[]) => {
    setPlaces({ slug, ids });
    // An emptied choice gets no message here; `send` reports it.
    if (ids.length > 0) say({ orgs: undefined });
  };
  const openOrgs = () =>
    bottomSheetRef.current?.showBottomSheet({
      title: 'Select Org',
      snapPoints: { portrait: ['75%', '100%'], landscape: ['95%'] },
      CustomComponent: <OrgSubOrgList listData={tree} preSelectedOrgIds={orgIds} onOrgSubOrgSelection={chooseOrgs} />,
    });

  // Fields that were never touched have no message yet, so all four are checked again. The role is
  // looked up in the present list, which refuses one that was chosen under another organisation
  // and doesn't exist here.
  const send = () => {
    const found = {
      name: userNameError(name),
      email: emailError(email),
      role: roleError(role, roles),
      orgs: orgsError(orgIds),
    };
    setErrors(found);
    // `found` has all four keys even when everything is valid, so the values are tested and not
    // the number of keys.
    if (Object.values(found).some(Boolean)) VTHapticFeedback.warning();
    else invite({ name, email, role, orgIds, slug, isInvitedFromSuborg: isInSubOrg });
  };

  return (
    <VTSafeAreaView>
      <SearchableScreenBackHandler onBackAction={leaveAsked} isSearchBarOpen={false} onSearchClearPress={leaveAsked} />
      <VTHeader navTitle="Invite User" onBackClicked={leaveAsked} testID={InviteUserTestIDs.BTN_BACK} />
      <UnreadSettings />
      <VTKeyboardAvoidingScrollView contentContainerStyle={styles.form}>
        <InviteUserUsername error={errors.name} onChangeText={changeName} onSubmitEditing={submitName} />
        <InviteUserEmail
          ref={emailField}
          error={errors.email}
          onChangeText={changeEmail}
          onSubmitEditing={submitEmail}
        />
        <VTView style={styles.choice}>
          <InviteUserRole role={role} error={errors.role} onSelect={chooseRole} />
        </VTView>
        <VTView style={styles.choice}>
          <VTBottomSheetField
            label="Select Org"
            selectedOptionText={orgFieldText(orgIds, labels, slug)}
            onPress={openOrgs}
          />
          <VTErrorText error={errors.orgs} />
        </VTView>
        <VTButton loading={isSending} onPress={send} style={styles.button} testID={InviteUserTestIDs.BTN_INVITE_USER}>
          Invite User
        </VTButton>
      </VTKeyboardAvoidingScrollView>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  form: { padding: 20, gap: 14, width: '100%', maxWidth: 560, alignSelf: 'center' },
  choice: { marginTop: 12 },
  button: { marginTop: 16, alignSelf: 'flex-end', minWidth: 140 },
});
