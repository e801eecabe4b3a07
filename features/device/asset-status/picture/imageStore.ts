// What the public image store keeps of a machine: its picture, and a file that says where the sensors sit on it.
import { Image } from 'react-native';
import { withTimeLimit } from '@/core/api/timeLimit';
import { describeError } from '@/core/logging/describeError';
import { type MarkerPlace, readMarkerPlaces } from './markers';

export interface PictureState {
  imageStatus: 'loading' | 'exist' | 'not_exist' | 'unread';
  address?: string;
  /** As it is kept, not as it is drawn. */
  width: number;
  /** Height by width. */
  ratio: number;
}

const sizeOf = (address: string) =>
  new Promise<Pick<PictureState, 'width' | 'ratio'>>((resolve, reject) =>
    Image.getSize(address, (width, height) => resolve({ width, ratio: height / width }), reject),
  );

const find = async (address: string, signal: AbortSignal): Promise<PictureState> => {
  const { status } = await fetch(address, { method: 'HEAD', signal });
  if (status === 200) return { imageStatus: 'exist', address, ...(await sizeOf(address)) };
  return { imageStatus: status < 500 ? 'not_exist' : 'unread', address, width: 0, ratio: 0 };
};

export const readPicture = async (folder: string): Promise<PictureState> => {
  const address = `${folder}/image.jpg`;
  try {
    return await withTimeLimit(signal => find(address, signal));
  } catch (error) {
    console.info('Asset image not read: ', describeError(error));
    return { imageStatus: 'unread', address, width: 0, ratio: 0 };
  }
};

const readJson = async (address: string, signal: AbortSignal): Promise<unknown> =>
  (await fetch(address, { signal })).json();

export const readMarkerFile = async (folder: string): Promise<MarkerPlace[]> =>
  readMarkerPlaces(await withTimeLimit(signal => readJson(`${folder}/data.json`, signal)));
