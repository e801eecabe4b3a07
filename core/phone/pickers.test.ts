/*
 * Runs the pickers against a mocked crop picker and an in-memory set of file paths, and checks
 * which files remain after a pick. Each case fills the set with what the phone holds beforehand,
 * lets the picker copy and remove through the mocked file service, then compares the set with the
 * returned path plus the files that must survive.
 */
import type { Image } from 'react-native-image-crop-picker';
import { pickFromCamera, pickPhoto } from './pickers.native';

/**
 * Jest lifts the mock factories above the imports and lets them refer to outer variables whose
 * names start with `mock`.
 */
const mockFiles = new Set<string>();
jest.mock('@/core/phone/files', () => ({
  files: {
    folders: { pictures: '/own/' },
    copy: async (_: string, to: string) => mockFiles.add(to),
    remove: async (path: string) => mockFiles.delete(path),
  },
}));
const mockGive = jest.fn<Promise<Partial<Image>>, []>();
jest.mock('react-native-image-crop-picker', () => ({ openCamera: () => mockGive(), openPicker: () => mockGive() }));
jest.mock('expo-document-picker', () => ({}));

it.each([
  ['the camera', () => pickPhoto('camera'), ['/pictures/small.jpg', '/pictures/image-1.jpg'], 'image-1.jpg', []],
  [
    'the library',
    () => pickPhoto('library'),
    ['/pictures/small.jpg', '/DCIM/holiday.jpg'],
    'holiday.jpg',
    ['/DCIM/holiday.jpg'],
  ],
  ['the camera in full size', pickFromCamera, ['/pictures/small.jpg'], 'small.jpg', []],
] as const)(
  'a photo from %s leaves nothing behind but what is the user’s own',
  async (_, pick, before, filename, kept) => {
    mockFiles.clear();
    before.forEach(path => mockFiles.add(path));
    mockGive.mockResolvedValue({ path: '/pictures/small.jpg', filename });
    const answer = await pick();
    const path = answer.kind === 'picked' ? answer.item.path : '';
    expect([...mockFiles].sort()).toEqual([...kept, path].sort());
    // The phone may empty the cache before the next photo is taken.
    expect(path).toMatch(/^\/own\//);
  },
);
