/*
 * Checks the hidden log rows from the outside: presses go through the component's handle, and
 * results are read from the screen, both stores and the dispatched actions. The upload is mocked,
 * so no log file leaves the test. The stored switch is removed before each test, because it would
 * otherwise decide whether the next one starts with logs on.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { keyLogToFileEnabled } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import * as upload from '@/core/logging/loggerUpload';
import { keyValue } from '@/core/phone/keyValue';
import { renderInApp } from '@/test/render';
import { FileLogControls, type FileLogControlsHandle } from './FileLogControls';

jest.mock('@/core/logging/loggerUpload');

const draw = async () => {
  const controls = createRef<FileLogControlsHandle>();
  const onLogEnable = jest.fn();
  const drawn = renderInApp(<FileLogControls ref={controls} onLogEnable={onLogEnable} />);
  // Lets pending promises settle, so that a switch kept in storage has taken effect before the
  // test goes on.
  await act(async () => undefined);
  const press = (times: number) =>
    act(async () => Array.from({ length: times }).forEach(() => controls.current!.onVersionClick()));
  return { ...drawn, onLogEnable, press };
};

beforeEach(() => keyValue.removeItem(keyLogToFileEnabled));

it('takes four presses to switch logs on, also after they were switched off', async () => {
  const { press, onLogEnable } = await draw();
  await press(3);
  expect(screen.queryByText('Send Logs')).toBeNull();
  await press(1);
  expect([sessionStore.getItem(keyLogToFileEnabled), await keyValue.getItem(keyLogToFileEnabled)]).toEqual([
    true,
    'true',
  ]);
  // The fourth press already caused one call when logs went on. Presses five and six add one each,
  // which makes three.
  await press(2);
  expect(onLogEnable).toHaveBeenCalledTimes(3);
  await act(async () => fireEvent.press(screen.getByText('Disable Logs')));
  expect([sessionStore.getItem(keyLogToFileEnabled), await keyValue.getItem(keyLogToFileEnabled)]).toEqual([
    false,
    'false',
  ]);
  // Switching off set the count back to 0, so three presses must fall short again and the fourth
  // must do it.
  await press(3);
  expect(screen.queryByText('Send Logs')).toBeNull();
  await press(1);
  expect(screen.getByText('Send Logs')).toBeTruthy();
});

it('tells a failed sending and frees the screen', async () => {
  // Stored before drawing, so the rows are there from the start without any presses.
  await keyValue.setItem(keyLogToFileEnabled, 'true');
  jest.mocked(upload.uploadLogFileToS3).mockResolvedValue({ isSuccess: false });
  const { dispatched } = await draw();
  await act(async () => fireEvent.press(screen.getByText('Send Logs')));
  // Only the last part of each type is compared. The order matters: the progress has to be removed
  // before the toast tells the result.
  expect(dispatched.map(({ type }) => type.split('/').pop())).toEqual([
    'SHOW_PROGRESS_BAR_FOR',
    'REMOVE_PROGRESS_BAR_FOR',
    'SHOW',
  ]);
  expect(dispatched.at(-1)).toMatchObject({ notification: { title: 'Logs Sending Failed' } });
});
