import { reducerOf } from '@/core/reducer';
import { FetchDevicePhotosMetadataActions as Actions, type PhotosMetadataAnswer } from './actions';

export enum FetchDevicePhotosMetadataStatus {
  INIT,
  FETCHING_DEVICE_PHOTOS,
  READY,
  ERROR,
}

interface FetchDevicePhotosMetadataState {
  status: FetchDevicePhotosMetadataStatus;
  /** Of the sensor that was answered last. */
  devicePhotoData?: {
    slug: string;
    deviceId: number | string;
    fetchDevicePhotoMetadataResponse?: PhotosMetadataAnswer;
  };
}

const initial: FetchDevicePhotosMetadataState = { status: FetchDevicePhotosMetadataStatus.INIT };

export const fetchDevicePhotosMetadataReducer = reducerOf(initial, on => {
  on(Actions.fetchDevicePhotoMetadata, state => ({
    ...state,
    status: FetchDevicePhotosMetadataStatus.FETCHING_DEVICE_PHOTOS,
  }));
  on(Actions.fetchDevicePhotoMetadataSuccess, (_, { payload }) => ({
    status: FetchDevicePhotosMetadataStatus.READY,
    devicePhotoData: payload,
  }));
  on(Actions.fetchDevicePhotoMetadataFailure, (_, { payload }) => ({
    status: FetchDevicePhotosMetadataStatus.ERROR,
    devicePhotoData: payload,
  }));
  on(Actions.resetFetchDevicePhotoMetadata, () => initial);
});
