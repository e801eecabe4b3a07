import { useState } from 'react';
import { act, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fakeCloud } from '@/test/fakeCloud';
import { renderInApp } from '@/test/render';
import { signInAs } from '@/test/signInAs';
import { UploadPhotoBlobActions } from '../fileUpload/actions';
import { getInitialPhotoData, photoChanges, type PhotosData } from '../photoSet';
import type { PhotoType } from '../photoTypes';
import { removeDevicePhotosActions } from '../removal/actions';
import { useCloudAnswers } from './useCloudAnswers';

beforeAll(() => signInAs('ada'));

const sensor = { slug: 'acme', deviceId: 7 };
const list = 'GET orgs/acme/devices/7/device_photos_meta';
const inCloud = (name: string) => ({ fetchedImageName: name, fetchedImageUri: `https://${name}` });
const entry = (view: PhotoType, name: string) => ({ name, view, get_object_url: `https://${name}` });

const openGrid = (photos: Partial<PhotosData>) => {
  const Grid = () => {
    const [photosData, updatePhotosData] = useState<PhotosData>({ ...getInitialPhotoData(), ...photos });
    useCloudAnswers({ deviceId: 7, isInDeviceSettings: true, photosData, updatePhotosData });
    const names = photoChanges(photosData).map(({ photoDetails }) => photoDetails.fetchedImageName ?? '-');
    return <Text testID="names">{names.join(' ')}</Text>;
  };
  const drawn = renderInApp(<Grid />, { slug: { slug: 'acme' } as never });
  return { dispatch: drawn.dispatch, shown: () => drawn.getByTestId('names') };
};

const arrive = (name: string) =>
  UploadPhotoBlobActions.uploadPhotoBlobSuccess({
    ...sensor,
    photoTypeWithIndex: { type: 'install', additionalPhotoIndex: 0 },
    uri: `file://${name}`,
    uploadedImageName: name,
  });

it('shows a photo that was sent before the photos were opened, and keeps what was chosen since', async () => {
  const { dispatch, shown } = openGrid({
    install: inCloud('old'),
    name_plate: {
      locallySelectedUri: 'file://next',
      fetchedImageName: 'next',
      toBeDeletedImageNames: ['plate', 'first'],
    },
  });
  fakeCloud.answers(list, { device_photos_meta: [entry('name_plate', 'plate'), entry('install', 'new')] });
  act(() => dispatch(arrive('new')));
  await waitFor(() => expect(shown()).toHaveTextContent('- new next'));
  // Taken twice: the first picture may still arrive.
  act(() => dispatch(arrive('first')));
  act(() => dispatch(arrive('next')));
  await waitFor(() => expect(shown()).toHaveTextContent('- new next'));
  expect(fakeCloud.requests()).toHaveLength(1);
});

it('drops an optional photo whose removal began before the photos were opened', async () => {
  const { dispatch, shown } = openGrid({
    additional_photo: [inCloud('kept'), inCloud('gone'), { toBeDeletedImageNames: ['leaving'] }],
  });
  const left = ['oldest', 'older', 'kept', 'leaving'].map(name => entry('additional_photo', name));
  fakeCloud.answers(list, { device_photos_meta: left });
  act(() => dispatch(removeDevicePhotosActions.removeDevicePhotoSuccess({ ...sensor, photoNameList: ['gone'] })));
  await waitFor(() => expect(shown()).toHaveTextContent('- - - kept older oldest -'));
});
