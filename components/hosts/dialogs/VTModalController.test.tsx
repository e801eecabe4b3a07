/*
 * Tests the host that draws the dialogs and the app's spinner, by dispatching actions and reading
 * the screen. `start` renders the host alone and returns a sender that dispatches all its actions
 * inside one `act`, so the screen is read only after the last of them. Time is faked because the
 * spinner outlasts its work for a moment, and tests step to the exact millisecond.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { useIsAppSpinnerTurning } from '@/core/feedback/appSpinner';
import { dismissDialog, showDialog } from '@/core/feedback/dialogs';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import type { RootState } from '@/core/store';
import { renderInApp } from '@/test/render';
import { VTModalController } from './VTModalController';

const spinner = () => screen.UNSAFE_queryByType('ActivityIndicator' as never);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const start = () => {
  const { dispatch } = renderInApp(<VTModalController />);
  return (...actions: { type: string }[]) => act(() => actions.forEach(dispatch));
};

it('shows the top dialog, and the one below once that has gone', () => {
  const send = start();
  send(showDialog({ id: 'A', title: 'First' }), showDialog({ id: 'B', title: 'Second' }));
  // The lower dialog may still be mounted: by default these queries pass over hidden elements.
  expect(screen.queryByText('First')).toBeNull();
  expect(screen.getByText('Second')).toBeTruthy();
  send(dismissDialog({ id: 'B' }));
  expect(screen.getByText('First')).toBeTruthy();
});

it('lets a dialog win over the spinner, and never spins for what a screen shows itself', () => {
  const send = start();
  send(showProgressFor('REPLACE_PHOTO'));
  expect(spinner()).toBeNull();
  // `LOGIN` goes on beneath the dialog, so the spinner is due once nothing lies over it any more.
  send(showDialog({ id: 'A', title: 'First' }), showProgressFor('LOGIN'));
  expect(spinner()).toBeNull();
  send(dismissDialog());
  act(() => jest.advanceTimersByTime(250));
  expect(spinner()).not.toBeNull();
});

it('shows a short wait at once and keeps it for a moment', () => {
  const send = start();
  act(() => jest.advanceTimersByTime(1000));
  send(showProgressFor('A'));
  expect(spinner()).not.toBeNull();
  act(() => jest.advanceTimersByTime(100));
  send(removeProgressFor('A'));
  // The spinner outlives the removal by 250 ms: it is still there after 249 and goes with the next
  // one, 350 ms after it first showed.
  act(() => jest.advanceTimersByTime(249));
  expect(spinner()).not.toBeNull();
  act(() => jest.advanceTimersByTime(1));
  expect(spinner()).toBeNull();
});

it('tells the screens below when it turns, so that theirs keep out of sight', () => {
  const Below = () => <Text>{useIsAppSpinnerTurning() ? 'unseen' : 'seen'}</Text>;
  const { dispatch } = renderInApp(
    <>
      <Below />
      <VTModalController />
    </>,
  );
  act(() => dispatch(showProgressFor('A')));
  act(() => jest.advanceTimersByTime(250));
  expect(screen.getByText('unseen')).toBeTruthy();
  // Progress `A` is still running, but the dialog takes the spinner's place, so the screens below
  // may show their own again.
  act(() => dispatch(showDialog({ id: 'A', title: 'First' })));
  act(() => jest.advanceTimersByTime(250));
  expect(screen.getByText('seen')).toBeTruthy();
});

it('closes by the backdrop only where that is allowed', () => {
  const send = start();
  const onDismiss = jest.fn();
  // Hidden elements are included, since the default query would miss a backdrop that is hidden
  // from accessibility.
  const pressBackdrop = () => fireEvent.press(screen.getByTestId('MODAL/BACKDROP', { includeHiddenElements: true }));
  send(showDialog({ id: 'A', title: 'Stays' }));
  pressBackdrop();
  expect(screen.getByText('Stays')).toBeTruthy();
  send(showDialog({ id: 'B', title: 'Goes', isDismissible: true, onDismiss }));
  // `getByTestId` fails on more than one match, so this also shows that two stacked dialogs have a
  // single backdrop between them.
  pressBackdrop();
  expect(screen.queryByText('Goes')).toBeNull();
  // Runs the ticks that still wait, so that an `onDismiss` put off to one of them is counted too.
  jest.runAllTicks();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

it('closes by the backdrop only with the second press while something is half written', () => {
  const send = start();
  // Within this test the name covers React Native's `Text`. It draws nothing and only reports
  // begun work, which is enough to guard the dialog around it.
  const Text = () => {
    useUnsavedText(true, 'the reason');
    return null;
  };
  const pressBackdrop = () => fireEvent.press(screen.getByTestId('MODAL/BACKDROP', { includeHiddenElements: true }));
  send(showDialog({ id: 'A', title: 'Reason', isDismissible: true, customComponentJSXElement: <Text /> }));
  pressBackdrop();
  expect(screen.queryByTestId('MODAL/BACKDROP', { includeHiddenElements: true })).not.toBeNull();
  // The first press has left the dialog open, and a second one still counts as such a full second
  // later.
  act(() => jest.advanceTimersByTime(1000));
  pressBackdrop();
  expect(screen.queryByTestId('MODAL/BACKDROP', { includeHiddenElements: true })).toBeNull();
});

it('keeps what was typed while another dialog lies over it, and closes that one unasked', () => {
  const send = start();
  const Reason = () => {
    const [reason, setReason] = useState('');
    // The text counts as begun from its first character; an empty field guards nothing.
    useUnsavedText(reason !== '', 'the reason');
    return <TextInput testID="REASON" value={reason} onChangeText={setReason} />;
  };
  send(showDialog({ id: 'A', title: 'Reason', customComponentJSXElement: <Reason /> }));
  fireEvent.changeText(screen.getByTestId('REASON'), 'New belt');
  send(showDialog({ id: 'B', title: 'Update', isDismissible: true }));
  // Dialog `A` is out of sight but stays mounted. Its text lives in local state, so unmounting it
  // here would lose what was typed.
  expect(screen.queryByTestId('REASON')).toBeNull();
  // The begun text belongs to `A`, so one press is enough to close `B` above it.
  fireEvent.press(screen.getByTestId('MODAL/BACKDROP', { includeHiddenElements: true }));
  expect(screen.queryByText('Update')).toBeNull();
  expect(screen.getByTestId('REASON').props.value).toBe('New belt');
});

it('runs a button before it closes the dialog, or leaves the dialog open', () => {
  const send = start();
  const next = showDialog({
    id: 'B',
    title: 'Next',
    buttons: [{ text: 'Again', onPress: () => undefined, disableDismissOnPress: true }],
  });
  // The action shows `B` while `A` is still open, and only then is `A` dismissed. The dismissal
  // names its own dialog, so the newer one on top stays.
  send(showDialog({ id: 'A', title: 'First', buttons: [{ text: 'Go', onPress: () => send(next), testID: 'GO' }] }));
  fireEvent.press(screen.getByTestId('GO'));
  expect(screen.queryByText('First')).toBeNull();
  // `disableDismissOnPress` skips the dismissal after the button's action, so the dialog outlives
  // its own button.
  fireEvent.press(screen.getByText('Again'));
  expect(screen.getByText('Next')).toBeTruthy();
  send(dismissDialog());
  expect(screen.queryByText('Next')).toBeNull();
});

it('draws content of the caller, under either name', () => {
  const send = start();
  const Content = () => <Text>own component</Text>;
  send(
    showDialog({
      id: 'A',
      buttons: [],
      customComponentValue: Content,
      customComponentJSXElement: <Text>own element</Text>,
    }),
  );
  expect(screen.getByText('own component')).toBeTruthy();
  expect(screen.getByText('own element')).toBeTruthy();
  // `customComponentElement` is drawn only where no `customComponentJSXElement` is given, so it
  // needs a dialog without one.
  send(showDialog({ id: 'A', customComponentElement: <Text>older name</Text> }));
  expect(screen.getByText('older name')).toBeTruthy();
});

it('closes a question whose subject others have taken away, and leaves those below it', () => {
  const send = start();
  // The check is asked of the store's state, so any action can end the question. Here an entry in
  // `progressBar` turns the answer to false.
  const isStillMeant = (state: RootState) => !state.framework.progressBar.includes('gone');
  send(showDialog({ id: 'A', title: 'First' }), showDialog({ id: 'B', title: 'Delete Bruno?', isStillMeant }));
  expect(screen.getByText('Delete Bruno?')).toBeTruthy();
  send(showProgressFor('gone'));
  // `A` has no such check, so it outlasts the change and comes to the front.
  expect(screen.getByText('First')).toBeTruthy();
});
