import { act } from '@testing-library/react-native';
import { clearAllOfflineDataTables } from '@/framework/offline/cleanup';
import { insertBatteryReplacementDevice } from '@/framework/offline/batteryReplacements';
import { renderInApp } from '@/test/render';
import { signInAs } from '@/test/signInAs';
import { clearTheWay } from '../links/clearTheWay';
import { CaptureUploads } from './CaptureUploads';

jest.mock('@/features/device/field-capture/views', () => ({ OfflineDataUploadHandler: () => null }));

/** What an account reads as the app opens, and still reads once a link has cleared its way. */
const openAs = async (account: string) => {
  signInAs(account);
  const drawn = renderInApp(<CaptureUploads />);
  await act(() => new Promise(resolve => setTimeout(resolve, 50)));
  act(() => clearTheWay(drawn.state().framework.dialog, drawn.dispatch as never));
  const texts = drawn.state().framework.dialog.map(({ buttons = [] }) => buttons.map(({ text }) => text));
  drawn.unmount();
  return texts;
};

afterEach(async () => {
  signInAs('ada');
  await clearAllOfflineDataTables();
});

it('tells the next account once that captures of another one wait, and offers nothing that could lose them', async () => {
  expect(await openAs('ada')).toEqual([]);
  await insertBatteryReplacementDevice(7, 'acme');
  expect([await openAs('ada'), await openAs('bob'), await openAs('bob')]).toEqual([[], [['Ok']], []]);
  expect([await openAs('ada'), await openAs('bob')]).toEqual([[], [['Ok']]]);
});
