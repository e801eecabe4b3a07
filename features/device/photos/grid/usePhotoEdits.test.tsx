import { useState } from 'react';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { pickPhoto } from '@/core/phone/pickers';
import type { TakenPhoto } from '@/core/phone/pickers.types';
import { renderInApp } from '@/test/render';
import { getInitialPhotoData, type PhotosData, type UpdatePhotos } from '../photoSet';
import { DevicePhotosTestIDs } from '../testIds';
import { PhotoGridView } from './PhotoGridView';

jest.mock('@/core/phone/pickers', () => ({ pickPhoto: jest.fn() }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
  useFocusEffect: () => undefined,
}));

it('a picture that is taken leaves alone what has changed while the camera was open', async () => {
  let take = (_: TakenPhoto) => {};
  jest.mocked(pickPhoto).mockReturnValue(new Promise(resolve => (take = resolve)));
  let photos = getInitialPhotoData();
  let update: UpdatePhotos = () => undefined;
  const Host = () => {
    const [photosData, updatePhotosData] = useState<PhotosData>(photos);
    const [allPhotosLoaded, setAllPhotosLoaded] = useState(true);
    photos = photosData;
    update = updatePhotosData;
    const host = { photosData, updatePhotosData, allPhotosLoaded, setAllPhotosLoaded, navigation: {} as never };
    return <PhotoGridView {...host} title="Attach Device" isFetchPhotoRequired={false} isOfflinePhotoSync />;
  };
  renderInApp(<Host />);
  fireEvent.press(await screen.findByTestId(DevicePhotosTestIDs.BTN_LIBRARY));
  act(() => update(set => ({ ...set, name_plate: { fetchedImageName: 'arrived' } })));
  await act(async () =>
    take({ kind: 'picked', item: { path: 'data:,taken', mime: '', width: 1, height: 1, size: 1 } }),
  );
  await waitFor(() => expect(photos.overall_machine.locallySelectedUri).toBe('data:,taken'));
  expect(photos.name_plate.fetchedImageName).toBe('arrived');
});
