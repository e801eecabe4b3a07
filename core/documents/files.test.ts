import { Platform } from 'react-native';
import { DOWNLOAD_IMAGE_PROCESS_ID, removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { files } from '@/core/phone/files';
import { FileSaveMediaStore } from '@/core/phone/mediaStore';
import { phoneRecords } from '@/core/phone/records';
import { saveDataInCSVFile } from './csvFiles';
import { formattedErrorMessage } from '../utils/errors';
import { clearAppMediaCache, generateUniqueFileName, sanitizeFileName, uriToBlob } from './files';
import { downloadAndSavePDF } from './pdfFiles';
import { downloadAndSaveImageToGallery } from './photoFiles';

const { documents, caches, pictures } = files.folders;
const systemNow = Platform.OS;
const permissions = (globalThis as unknown as { phonePermissions: Record<string, string | undefined> })
  .phonePermissions;

const onSystem = (system: 'android' | 'ios') => {
  Platform.OS = system as typeof Platform.OS;
};

beforeEach(async () => {
  for (const folder of [documents, caches]) await files.remove(folder);
  phoneRecords.length = 0;
});

afterEach(() => {
  Platform.OS = systemNow;
  jest.restoreAllMocks();
  delete permissions.photos;
});

it.each([
  ['timeout', 'unknown error', 'Error while fetching events: timeout. Please try again.'],
  ['', 'unknown error', 'Unknown error occurred while fetching events. Please try again.'],
  [undefined, 'something went wrong', 'Something went wrong while fetching events. Please try again.'],
] as const)('words the message %p', (message, kind, text) =>
  expect(formattedErrorMessage(message, kind, 'fetching events')).toBe(text),
);

it.each([
  ['a b  c.pdf', 'abc.pdf'],
  ['a\tb.pdf', 'a\tb.pdf'],
  ['../../shared_prefs/x.pdf', 'x.pdf'],
  ['..\\x.pdf', 'x.pdf'],
  ['. .', ''],
  ['folder/', ''],
])('makes %p the plain name %p', (name, plain) => expect(sanitizeFileName(name)).toBe(plain));

it('numbers a name until it is free', async () => {
  await files.writeText(`${documents}report.pdf`, '');
  expect(await generateUniqueFileName(documents, 'report', '.pdf')).toBe('report (1).pdf');
  await files.writeText(`${documents}report (1).pdf`, '');
  expect(await generateUniqueFileName(documents, 'report', '.pdf')).toBe('report (2).pdf');
});

it('clears pictures and documents that screens have left and nothing else', async () => {
  const kept = ['photo.JPG', 'notes.txt', 'jpg'];
  for (const name of ['123.jpg', 'doc.pdf', ...kept]) await files.writeText(caches + name, 'x');
  await files.writeText(`${pictures}photo.jpg`, 'x');
  await clearAppMediaCache();
  expect((await files.list(caches)).sort()).toEqual(kept.sort());
  expect(await files.list(pictures)).toEqual([]);
});

it('refuses to read a file that is gone', async () => {
  await expect(uriToBlob(`${documents}gone.jpg`)).rejects.toThrow('File not found');
});

it('copies a local PDF on Android beside one of the same name', async () => {
  onSystem('android');
  const folder = `${documents}Veltrane Cloud Portal/`;
  await files.writeText(`${caches}new.pdf`, 'new');
  await files.writeText(`${folder}my.pdf`, 'old');
  expect(await downloadAndSavePDF(`${caches}new.pdf`, '../my .pdf')).toBe('Documents/Veltrane Cloud Portal');
  expect(await files.readText(`${folder}my (1).pdf`)).toBe('new');
  expect(await files.readText(`${folder}my.pdf`)).toBe('old');
});

it('saves no error page as a PDF on iOS', async () => {
  onSystem('ios');
  globalThis.fetch = async () => new Response('Forbidden', { status: 403 });
  expect(await downloadAndSavePDF('https://cloud.test/a.pdf?sig=1', 'a.pdf')).toBeNull();
  expect(await files.list(documents)).toEqual([]);
  globalThis.fetch = async () => new Response('%PDF');
  expect(await downloadAndSavePDF('https://cloud.test/a.pdf?sig=1', 'a.pdf')).toBe('Veltrane Cloud Portal/a.pdf');
  expect(await files.readText(`${documents}a.pdf`)).toBe('%PDF');
});

it.each([
  ['2026-12-25T04_52_46_797Z', '2026-12-25T04_52_46_797Z.pdf'],
  ['Pump manual.PDF', 'Pumpmanual.PDF'],
  ['a/../../100%.pdf', '100%.pdf'],
])('saves the PDF %p as %p on iOS', async (name, saved) => {
  onSystem('ios');
  globalThis.fetch = async () => new Response('%PDF');
  expect(await downloadAndSavePDF('https://cloud.test/a.pdf?sig=1', name)).toBe(`Veltrane Cloud Portal/${saved}`);
  expect(await files.list(documents)).toEqual([saved]);
});

it('grows one CSV file on iOS and reports a refused one on Android', async () => {
  onSystem('ios');
  for (const line of ['a,b\n', '1,2\n'])
    expect(await saveDataInCSVFile(line, 'Live data')).toBe('Veltrane Cloud Portal/Documents/Live data.csv');
  expect(await files.readText(`${documents}Live data.csv`)).toBe('a,b\n1,2\n');
  onSystem('android');
  jest
    .spyOn(FileSaveMediaStore!, 'saveCSVFile')
    .mockImplementation((_text, _name, onError) => onError(new Error('full')));
  await expect(saveDataInCSVFile('a', 'b')).rejects.toBeUndefined();
});

describe('an image for the gallery', () => {
  const save = async (): Promise<unknown[]> => {
    const actions: unknown[] = [];
    await downloadAndSaveImageToGallery('https://cloud.test/a.jpg?sig=1', 'a b.jpg', ((action: unknown) =>
      actions.push(action)) as never);
    return actions;
  };

  it('is fetched and saved under its plain name', async () => {
    globalThis.fetch = async () => new Response('jpeg');
    const [started, toast, ended] = await save();
    expect([started, ended]).toEqual([
      showProgressFor(DOWNLOAD_IMAGE_PROCESS_ID),
      removeProgressFor(DOWNLOAD_IMAGE_PROCESS_ID),
    ]);
    expect(toast).toMatchObject({ notification: { title: 'Success', message: 'Image saved in the gallery.' } });
    expect(phoneRecords.at(-1)).toMatchObject({ service: 'photoLibrary', args: [`${documents}ab.jpg`] });
  });

  it('ends with a toast when the server has none', async () => {
    globalThis.fetch = async () => new Response('Not found', { status: 404 });
    const actions = await save();
    expect(actions[1]).toMatchObject({
      notification: { message: 'Failed to download the image, please try again later.' },
    });
    expect(actions).toHaveLength(3);
  });

  it('only asks for the permission when it is missing', async () => {
    permissions.photos = 'denied';
    const actions = await save();
    expect(actions).toEqual([
      expect.objectContaining({ payload: expect.objectContaining({ title: 'Permission Required' }) }),
    ]);
  });
});
