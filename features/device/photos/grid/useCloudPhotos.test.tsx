import { useEffect, useState } from 'react';
import { act, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { renderInApp } from '@/test/render';
import { signInAs } from '@/test/signInAs';
import { FetchDevicePhotosMetadataActions as Actions } from '../metadataFetch/actions';
import { getInitialPhotoData, photoChanges, type PhotosData } from '../photoSet';
import { useCloudPhotos } from './useCloudPhotos';

beforeAll(() => signInAs('ada'));

const ignore = () => {};
let choose: (photos: Partial<PhotosData>) => void;

const Grid = () => {
  const [photosData, updatePhotosData] = useState<PhotosData>(getInitialPhotoData());
  useEffect(() => {
    choose = photos => updatePhotosData(now => ({ ...now, ...photos }));
  }, []);
  const set = { photosData, updatePhotosData, allPhotosLoaded: false, setAllPhotosLoaded: ignore };
  const isFetching = useCloudPhotos(
    { title: '', isFetchPhotoRequired: true, deviceId: 7, navigation: {} as never, ...set },
    { status: undefined, setAll: ignore, setPhotoLoadStatus: ignore },
  );
  const names = photoChanges(photosData).map(({ photoDetails: { locallySelectedUri: own, fetchedImageName: name } }) =>
    String(own ?? name ?? '-'),
  );
  return <Text testID="names">{isFetching ? 'on their way' : names.join(' ')}</Text>;
};

it('photos that the cloud could tell only later leave what was chosen meanwhile', async () => {
  const { dispatch, getByTestId } = renderInApp(<Grid />, { slug: { slug: 'acme' } });
  act(() => dispatch(Actions.fetchDevicePhotoMetadataFailure('acme', 7)));
  act(() => choose({ install: { locallySelectedUri: 'taken' } }));
  const told = (['install', 'name_plate'] as const).map(view => ({
    name: view,
    view,
    get_object_url: `https://${view}`,
  }));
  act(() => dispatch(Actions.fetchDevicePhotoMetadataSuccess({ device_photos_meta: told }, 'acme', 7)));
  await waitFor(() => expect(getByTestId('names')).toHaveTextContent(/name_plate/));
  expect(getByTestId('names')).toHaveTextContent(/taken/);
});

it('photos that are shown stay while a screen on top asks for those of another sensor', async () => {
  const { dispatch, getByTestId } = renderInApp(<Grid />, { slug: { slug: 'acme' } });
  expect(getByTestId('names')).toHaveTextContent('on their way');
  const told = [{ name: 'plate', view: 'name_plate', get_object_url: 'https://plate' }] as const;
  act(() => dispatch(Actions.fetchDevicePhotoMetadataSuccess({ device_photos_meta: told }, 'acme', 7)));
  await waitFor(() => expect(getByTestId('names')).toHaveTextContent('- - plate'));
  act(() => dispatch(Actions.fetchDevicePhotoMetadata('acme', 8)));
  act(() => dispatch(Actions.resetFetchDevicePhotoMetadata()));
  expect(getByTestId('names')).toHaveTextContent('- - plate');
});

it('photos that were on their way are asked for again once a screen on top, which has ended their question, is gone', () => {
  const { dispatch, dispatched } = renderInApp(<Grid />, { slug: { slug: 'acme' } });
  const ofAnother = [Actions.fetchDevicePhotoMetadata('acme', 8), Actions.resetFetchDevicePhotoMetadata()];
  for (const action of ofAnother) act(() => dispatch(action));
  const ours = Actions.fetchDevicePhotoMetadata('acme', 7);
  expect(dispatched).toEqual([ours, ...ofAnother, ours]);
});
