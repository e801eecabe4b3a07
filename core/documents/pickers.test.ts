import { Platform } from 'react-native';
import * as phone from '@/core/phone/pickers';
import { openCameraImagePicker, openImageCropPicker, openPDFPicker } from './pickers';

jest.mock('@/core/phone/pickers');

const { pickFromCamera, pickFromGallery, pickDocument } = jest.mocked(phone);
const systemNow = Platform.OS;

type Shown = { payload?: { title: string; message: string }; notification?: { title: string; message: string } };

/** What a picker gives, and the texts that the user sees meanwhile. */
const run = async (open: (dispatch: never) => Promise<unknown>): Promise<[unknown, ...string[]]> => {
  const shown: Shown[] = [];
  const picked = await open(((action: Shown) => shown.push(action)) as never);
  return [picked, ...shown.map(({ payload, notification }) => (payload ?? notification)!.message)];
};

afterEach(() => {
  Platform.OS = systemNow;
});

it('gives what was picked, and nothing after a cancel', async () => {
  const image = { path: 'blob:1', mime: 'image/png', width: 1, height: 1, size: 1 };
  pickFromGallery.mockResolvedValueOnce({ kind: 'picked', item: image }).mockResolvedValueOnce({ kind: 'cancelled' });
  expect(await run(openImageCropPicker)).toEqual([image]);
  expect(await run(openImageCropPicker)).toEqual([undefined]);
});

it.each([
  ['ios', 'Please enable camera access permissions in your device settings.\n\nOpen App Settings → Camera.'],
  [
    'android',
    'Please enable camera access permissions in your device settings.\n\nOpen App Settings → Permissions → Camera → Allow.',
  ],
] as const)('says on %s where the missing permission is given', async (system, message) => {
  Platform.OS = system as typeof Platform.OS;
  pickFromCamera.mockResolvedValue({ kind: 'refused' });
  expect(await run(openCameraImagePicker)).toEqual([undefined, message]);
});

it('tells a failure instead of passing it on', async () => {
  pickFromGallery.mockRejectedValue(new Error('no space'));
  pickDocument.mockRejectedValue(new Error('no space'));
  expect(await run(openImageCropPicker)).toEqual([
    undefined,
    'Error while opening gallery picker: no space. Please try again.',
  ]);
  expect(await run(openPDFPicker)).toEqual([
    undefined,
    'Unknown error occurred while opening document picker. Please try again.',
  ]);
});

it('reads the names of documents as each system gives them', async () => {
  pickDocument.mockResolvedValue({ kind: 'picked', item: { uri: 'file:///a%20b.pdf', name: '50%.pdf' } });
  expect(await run(openPDFPicker)).toEqual([{ uri: 'file:///a%20b.pdf', name: '50%.pdf' }]);
  Platform.OS = 'ios';
  expect(await run(openPDFPicker)).toEqual([{ uri: 'file:///a b.pdf', name: '50%.pdf' }]);
});
