import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { crashReports } from '@/core/phone/crashReports';
import { files } from '@/core/phone/files';
import * as pickers from '@/core/phone/pickers';
import { renderInApp } from '@/test/render';
import type { GalleryEdit, GalleryImageEntry } from './types';
import { VTImageGallery } from './VTImageGallery';

jest.mock('@/core/phone/pickers');

const picture = (name: string, texts: object = {}): GalleryImageEntry => ({
  uri: `https://cloud.test/${name}.jpg`,
  downloadFileName: `${name}.jpg`,
  ...texts,
});

const draw = (
  images: GalleryImageEntry[],
  props: { edit?: GalleryEdit; customHeader?: object; initialIndex?: number } = {},
) => {
  const goBack = jest.fn();
  const drawn = renderInApp(
    <VTImageGallery navigation={{ goBack }} galleryImages={images} initialIndex={0} {...props} />,
  );
  return { goBack, ...drawn };
};

afterEach(() => jest.restoreAllMocks());

it("shows the first picture's texts, or those of its caller", () => {
  draw([picture('a'), picture('b', { title: 'Pump 3', subtitle: 'Nameplate' })], { initialIndex: 1 });
  expect(screen.getByText('Pump 3')).toBeTruthy();
  expect(screen.getByText('Nameplate')).toBeTruthy();
  expect(screen.getAllByTestId('FEATURES/GALLERY/THUMBNAIL')).toHaveLength(2);
  screen.unmount();
  draw([picture('a')]);
  expect(screen.getByText('Gallery')).toBeTruthy();
  expect(screen.queryByTestId('FEATURES/GALLERY/THUMBNAIL')).toBeNull();
  screen.unmount();
  draw([picture('a', { title: 'Pump 3' })], { customHeader: { title: 'From - Ben' } });
  expect(screen.getByText('From - Ben')).toBeTruthy();
});

it('leaves on the back key and keeps the press for itself', () => {
  const { goBack } = draw([picture('a')]);
  const isTaken = (globalThis as unknown as { phoneBack: () => boolean }).phoneBack();
  expect([isTaken, goBack.mock.calls.length]).toEqual([true, 1]);
});

describe('the pencil', () => {
  const postImageEdit = jest.fn().mockResolvedValue(undefined);

  const press = async () => {
    const { dispatched } = draw([picture('a')], { edit: { enabled: true, postImageEdit } });
    await act(async () => {
      fireEvent.press(screen.getByTestId('FEATURES/GALLERY/BTN_EDIT'));
      await new Promise(setImmediate);
    });
    return dispatched;
  };

  beforeEach(() => {
    postImageEdit.mockClear();
    jest.spyOn(console, 'error').mockImplementation();
    jest.spyOn(console, 'warn').mockImplementation();
    jest.spyOn(files, 'copy').mockResolvedValue(undefined);
    jest.spyOn(files, 'viewUri').mockImplementation(async path => path);
    jest.spyOn(files, 'download').mockResolvedValue({ status: 200 });
    jest
      .spyOn(Image, 'getSize')
      .mockImplementation(((_uri: string, done: (width: number, height: number) => void) => done(80, 60)) as never);
  });

  it('is there only for those who may edit', () => {
    draw([picture('a')], { edit: { enabled: false, postImageEdit } });
    expect(screen.queryByTestId('FEATURES/GALLERY/BTN_EDIT')).toBeNull();
  });

  it('hands the cut picture to the screen, and nothing after a cancel', async () => {
    const crop = jest
      .mocked(pickers.cropImage)
      .mockResolvedValue({ kind: 'picked', item: { path: 'cut', mime: '', width: 1, height: 1, size: 1 } });
    expect(await press()).toEqual([]);
    expect(crop).toHaveBeenCalledWith('/caches/temp_0.jpg', { width: 80, height: 60 });
    expect(postImageEdit).toHaveBeenCalledWith(expect.stringMatching(/^\/pictures\/\d+\.jpg$/), 0);
    screen.unmount();
    postImageEdit.mockClear();
    crop.mockResolvedValue({ kind: 'cancelled' });
    expect(await press()).toEqual([]);
    expect(postImageEdit).not.toHaveBeenCalled();
  });

  it('says so once when a step fails, and uncovers the screen', async () => {
    const notes = jest.spyOn(crashReports, 'send');
    jest.spyOn(files, 'download').mockResolvedValue({ status: 403 });
    const toasts = await press();
    expect(toasts).toEqual([
      expect.objectContaining({
        notification: expect.objectContaining({ message: 'Failed to open image editor, please try again later.' }),
      }),
    ]);
    expect(notes).toHaveBeenCalledTimes(1);
    expect(screen.queryByText('Getting the image ready for editing')).toBeNull();
  });
});
