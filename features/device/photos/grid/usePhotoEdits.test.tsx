import { useState } from 'react';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pickPhoto } from '@/core/phone/pickers';
import type { TakenPhoto } from '@/core/phone/pickers.types';
import { renderInApp } from '@/test/render';
import { getInitialPhotoData, type PhotosData, type UpdatePhotos } from '../photoSet';
import { DevicePhotosTestIDs } from '../testIds';
import { PhotoGridView } from './PhotoGridView';
import type { PhotoGridViewProps } from './types';

jest.mock('@/core/phone/pickers', () => ({ pickPhoto: jest.fn() }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useFocusEffect: () => undefined,
}));

const openGrid = (props: Partial<PhotoGridViewProps> = {}) => {
  const grid = { photos: getInitialPhotoData(), update: (() => undefined) as UpdatePhotos };
  const Host = () => {
    const [photosData, updatePhotosData] = useState<PhotosData>(grid.photos);
    const [allPhotosLoaded, setAllPhotosLoaded] = useState(true);
    Object.assign(grid, { photos: photosData, update: updatePhotosData });
    const host = { photosData, updatePhotosData, allPhotosLoaded, setAllPhotosLoaded, navigation: {} as never };
    return <PhotoGridView {...host} title="Attach Device" isFetchPhotoRequired={false} isOfflinePhotoSync {...props} />;
  };
  renderInApp(<Host />);
  return grid;
};

const taken: TakenPhoto = { kind: 'picked', item: { path: 'data:,taken', mime: '', width: 1, height: 1, size: 1 } };

it('a picture that is taken leaves alone what has changed while the camera was open', async () => {
  let take = (_: TakenPhoto) => {};
  jest.mocked(pickPhoto).mockReturnValue(new Promise(resolve => (take = resolve)));
  const grid = openGrid();
  fireEvent.press(await screen.findByTestId(DevicePhotosTestIDs.BTN_LIBRARY));
  act(() => grid.update(set => ({ ...set, name_plate: { fetchedImageName: 'arrived' } })));
  await act(async () => take(taken));
  await waitFor(() => expect(grid.photos.overall_machine.locallySelectedUri).toBe('data:,taken'));
  expect(grid.photos.name_plate.fetchedImageName).toBe('arrived');
});

it('only the user changes the question for a photo or brings it back, never an answer of the cloud', async () => {
  jest.mocked(pickPhoto).mockResolvedValue(taken);
  const grid = openGrid({ isInDeviceSettings: true });
  const question = () => screen.queryByText(/^Capture /)?.props.children as string | undefined;
  await waitFor(() => expect(question()).toMatch(/Overall machine/));
  fireEvent.press(screen.getByTestId(DevicePhotosTestIDs.BTN_LIBRARY));
  await waitFor(() => expect(question()).toMatch(/close up/));

  fireEvent.press(screen.getByTestId(DevicePhotosTestIDs.DIALOG_BACKDROP));
  act(() => grid.update(set => ({ ...set, overall_machine: { fetchedImageUri: 'data:,sent' } })));
  expect(question()).toBeUndefined();
  fireEvent.press(screen.getByTestId(DevicePhotosTestIDs.BTN_ADD_OPTIONAL));
  await act(async () => fireEvent.press(screen.getByTestId(DevicePhotosTestIDs.BTN_LIBRARY)));
  await waitFor(() => expect(grid.photos.additional_photo).toHaveLength(1));
  expect(question()).toBeUndefined();

  fireEvent.press(screen.getByTestId(`${DevicePhotosTestIDs.TILE}/NAME_PLATE`));
  // Somebody else's photo changes what is missing.
  act(() => grid.update(set => ({ ...set, overall_machine: {}, install: { fetchedImageUri: 'data:,theirs' } })));
  expect(question()).toMatch(/nameplate/);
  fireEvent.press(screen.getByTestId(DevicePhotosTestIDs.BTN_LIBRARY));
  await waitFor(() => expect(question()).toMatch(/Overall machine/));
  expect(grid.photos.name_plate.locallySelectedUri).toBe('data:,taken');
});
