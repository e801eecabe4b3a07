/*
 * Checks when a half-written text counts as unsaved work, which is what holds a link back. The
 * real forms are typed into first, then a small form that is always unsaved is moved about in
 * nested navigators, and at last one is left by going back and by closing itself. The forms and
 * the useUnsavedText hook leave their mark in the store, where selectIsWorkUnsaved reads it. The
 * questions to the user are read from the dialog list of the same store.
 */
import { createDrawerNavigator } from '@react-navigation/drawer';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { useAskedLeave } from '@/components/hooks/useAskedLeave';
import { closeScreen } from '@/components/hooks/useLeaveWithOrganisation';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { VTChatInputToolbar } from '@/components/kit/Chat/VTChatInputToolbar';
import { selectIsWorkUnsaved } from '@/core/feedback/unsavedWork';
import { EnterReasonDialog } from '@/features/alarms/status/dialogs/EnterReasonDialog';
import { AnalystFields } from '@/features/alarms/status/dialogs/AnalystFields';
import { AlarmListTopControlsTestIDs } from '@/features/alarms/testIds';
import { CreateGroupContainer } from '@/features/device/asset-list/screens/CreateGroupContainer';
import { CreateGroupTestIDs, DeviceListTestIDs } from '@/features/device/groups/public';
import { CreateEditGroupDialogContents } from '@/features/device/groups/CreateEditGroupDialogContents';
import { InviteUser } from '@/features/org-settings/invitations/screens/InviteUser';
import { InviteUserTestIDs } from '@/features/org-settings/invitations/testIds';
import { renderInApp } from '@/test/render';

/**
 * addListener gives back a function, as the real one does, because effects commonly return it as
 * their clean-up.
 */
const navigation = { goBack: jest.fn(), navigate: jest.fn(), addListener: () => () => undefined } as never;
const route = { params: {} } as never;
const nothing = () => undefined;

/**
 * Each row holds the words for the test's title, the form, and the test id of the field to type
 * into. A new form with a text of its own belongs here.
 */
const texts: [string, ReactElement, string][] = [
  [
    'a note or a question',
    <VTChatInputToolbar key="" onSend={nothing} isAPIInProgress={false} autoFocus={false} allowFileAttachment />,
    'FEATURES/CHAT/TEXT_INPUT',
  ],
  [
    'the reason to close an alarm',
    <EnterReasonDialog key="" status="FIXED" alarms={[]} onSavePress={nothing} />,
    AlarmListTopControlsTestIDs.INPUT_REASON,
  ],
  ["an analyst's notes", <AnalystFields key="" />, AlarmListTopControlsTestIDs.INPUT_ANALYST_NOTES],
  ['a new group', <CreateEditGroupDialogContents key="" isCreateGroup />, DeviceListTestIDs.INPUT_CREATE_GROUP],
  [
    'a new group on its page',
    <CreateGroupContainer key="" navigation={navigation} route={route} />,
    CreateGroupTestIDs.INPUT_CREATE_GROUP,
  ],
  ['an invitation', <InviteUser key="" navigation={navigation} route={route} />, InviteUserTestIDs.INPUT_USER_NAME],
];

it.each(texts)('a link waits for %s that is half written', (_, form, field) => {
  const drawn = renderInApp(form);
  const isUnsaved = () => selectIsWorkUnsaved(drawn.state() as never);
  // Blanks alone are no text worth keeping, so a single space must not hold a link back.
  fireEvent.changeText(screen.getByTestId(field), ' ');
  expect(isUnsaved()).toBe(false);
  fireEvent.changeText(screen.getByTestId(field), 'Bearing of');
  expect(isUnsaved()).toBe(true);
  // The mark must go with the form. If it stayed, a form that no longer exists would go on holding
  // links back.
  drawn.unmount();
  expect(isUnsaved()).toBe(false);
});

it('a link waits while the stack of the text is in front, also below a page that was opened for it', () => {
  const [Drawer, Stack] = [createDrawerNavigator(), createStackNavigator()];
  // Counts as unsaved from its first render, so the test depends on nothing but which screen is in
  // front.
  const Form = () => {
    useUnsavedText(true, 'the form');
    return null;
  };
  const Empty = () => null;
  const Forms = () => (
    <Stack.Navigator>
      <Stack.Screen name="Form" component={Form} />
      <Stack.Screen name="Picker" component={Empty} />
    </Stack.Navigator>
  );
  const places = createNavigationContainerRef<Record<string, object | undefined>>();
  const drawn = renderInApp(
    <NavigationContainer ref={places}>
      <Drawer.Navigator>
        <Drawer.Screen name="Forms" component={Forms} />
        <Drawer.Screen name="Elsewhere" component={Empty} />
      </Drawer.Navigator>
    </NavigationContainer>,
  );
  // Moves to a place and reads the mark there. act lets the effects of the move finish before the
  // store is read. Without a screen name the stack inside the drawer stays as it was left.
  const isUnsavedAt = (place: string, screenName?: string) => {
    act(() => places.navigate(place, screenName ? { screen: screenName } : undefined));
    return selectIsWorkUnsaved(drawn.state() as never);
  };
  // Picker lies on top of Form, which stays mounted below it, so its text still counts.
  expect(isUnsavedAt('Forms', 'Picker')).toBe(true);
  // Form is still mounted, but another drawer screen is in front of its whole stack, so its text
  // doesn't count for now.
  expect(isUnsavedAt('Elsewhere')).toBe(false);
  // The mark has to return with the stack, although the form isn't opened anew.
  expect(isUnsavedAt('Forms')).toBe(true);
});

it('going back asks before it throws a text away; a screen that closes by itself does not', () => {
  const Stack = createStackNavigator();
  const places = createNavigationContainerRef<Record<string, object | undefined>>();
  // Keeps the props of the latest render, because closeScreen is called from outside the component
  // and needs them.
  let screenProps: Parameters<typeof closeScreen>[0] | undefined;
  const Form = (props: Parameters<typeof closeScreen>[0]) => {
    useUnsavedText(true, 'the form');
    useAskedLeave(() => places.goBack());
    screenProps = props;
    return null;
  };
  const { state } = renderInApp(
    <NavigationContainer ref={places}>
      <Stack.Navigator>
        <Stack.Screen name="List">{() => null}</Stack.Screen>
        <Stack.Screen name="Form" component={Form as never} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const isOpen = () => places.getCurrentRoute()?.name === 'Form';
  act(() => places.navigate('Form'));
  // The first goBack is held up: the form stays open and a question joins the dialog list. Only
  // its Discard button lets the user out.
  act(() => places.goBack());
  expect(isOpen()).toBe(true);
  const [question] = state().framework.dialog;
  expect(question?.message).toContain('You are not done with the form');
  act(() => question?.buttons?.find(({ text }) => text === 'Discard')?.onPress());
  expect(isOpen()).toBe(false);
  act(() => places.navigate('Form'));
  act(() => closeScreen(screenProps!));
  // The length is 1 because the first question is still listed, its button having been called
  // directly. A second question from closeScreen would make it 2.
  expect([isOpen(), state().framework.dialog.length]).toEqual([false, 1]);
});
