// What the public image store keeps of a machine: its picture, and a file that says where the sensors sit on it.
import { Image } from 'react-native';
import { describeError } from '@/core/logging/describeError';
import { type MarkerPlace, readMarkerPlaces } from './markers';

export interface PictureState {
  imageStatus: 'loading' | 'exist' | 'not_exist';
  address?: string;
  /** Height by width. */
  ratio: number;
}

const ratioOf = (address: string) =>
  new Promise<number>((resolve, reject) => Image.getSize(address, (width, height) => resolve(height / width), reject));

export const readPicture = async (folder: string): Promise<PictureState> => {
  const address = `${folder}/image.jpg`;
  try {
    const { status } = await fetch(address, { method: 'HEAD' });
    if (status === 200) return { imageStatus: 'exist', address, ratio: await ratioOf(address) };
  } catch (error) {
    console.info('No asset image: ', describeError(error));
  }
  return { imageStatus: 'not_exist', address, ratio: 0 };
};

export const readMarkerFile = async (folder: string): Promise<MarkerPlace[]> =>
  readMarkerPlaces(await (await fetch(`${folder}/data.json`)).json());
