import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DeviceEventEmitter, Platform, Text } from 'react-native';
import { ModalHost } from '@/components/kit/VTModal/ModalHost';
import { VTModal } from '@/components/kit/VTModal/VTModal';
import { listenToBackKey } from '@/core/phone/backKey';
import { dismissDialog, showDialog } from '@/core/feedback/dialogs';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { renderInApp } from '@/test/render';
import { VTModalController } from './VTModalController';

const pressBackKey = () => DeviceEventEmitter.emit('hardwareBackPress');
const onAndroid = Platform.OS === 'android' ? describe : describe.skip;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const frame = 16;
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const isCovered = () => screen.queryByTestId('MODAL/BACKDROP', { includeHiddenElements: true }) !== null;
const spinner = () => screen.UNSAFE_queryByType('ActivityIndicator' as never);

const Picker = ({ isOpenAtFirst }: { isOpenAtFirst: boolean }) => {
  const [isOpen, setIsOpen] = useState(isOpenAtFirst);
  return (
    <VTModal visible={isOpen}>
      <Text onPress={() => setIsOpen(false)}>Choose a date</Text>
    </VTModal>
  );
};

const start = (hasPicker = false) => {
  const { dispatch } = renderInApp(
    <ModalHost>
      <VTModalController />
      <Picker isOpenAtFirst={hasPicker} />
    </ModalHost>,
  );
  return { send: (action: { type: string }) => act(() => dispatch(action)) };
};

it('covers the screen without a gap from the question to the end of what it started', () => {
  const { send } = start();
  const steps = [
    dismissDialog({ id: 'SURE' }),
    showProgressFor('DELETE'),
    removeProgressFor('DELETE'),
    showProgressFor('READ_AGAIN'),
  ];
  send(showDialog({ id: 'SURE', title: 'Sure?' }));
  pass(1000);
  for (const step of steps) {
    send(step);
    expect(isCovered()).toBe(true);
    pass(frame);
  }
  pass(1000);
  expect(spinner()).not.toBeNull();
  send(removeProgressFor('READ_AGAIN'));
  pass(1000);
  // It has faded by then.
  pass(1000);
  expect(isCovered()).toBe(false);
});

it('shows a question above a picker that is open, and the picker again after it', () => {
  const { send } = start(true);
  send(showDialog({ id: 'LOST', title: 'No connection', buttons: [{ text: 'OK', onPress: () => undefined }] }));
  fireEvent.press(screen.getByText('OK'));
  pass(1000);
  expect(screen.queryByText('No connection')).toBeNull();
  expect(screen.getByText('Choose a date')).toBeTruthy();
});

it('shows the spinner while a picker that has just closed still fades', () => {
  const { send } = start(true);
  fireEvent.press(screen.getByText('Choose a date'));
  send(showProgressFor('UPLOAD'));
  expect(spinner()).not.toBeNull();
  pass(1000);
  expect(screen.queryByText('Choose a date')).toBeNull();
  expect(spinner()).not.toBeNull();
});

onAndroid('the back key', () => {
  it('never reaches the screens below, also from one that opened meanwhile', () => {
    const { send } = start();
    const goBack = jest.fn(() => true);
    send(showDialog({ id: 'SURE', title: 'Sure?', isDismissible: true }));
    const stop = listenToBackKey(goBack);
    act(pressBackKey);
    expect(goBack).not.toHaveBeenCalled();
    pass(1000);
    expect(screen.queryByText('Sure?')).toBeNull();
    act(pressBackKey);
    expect(goBack).toHaveBeenCalledTimes(1);
    stop();
  });
});
