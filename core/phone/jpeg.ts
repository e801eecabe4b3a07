// Draws a part of a picture as a JPEG file, in the browser.
import type { PickedImage } from './pickers.types';

export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const drawAsJpeg = async (
  picture: ImageBitmap,
  { x, y, width, height }: Area,
  size: { width: number; height: number },
): Promise<PickedImage> => {
  const canvas = Object.assign(document.createElement('canvas'), size);
  canvas.getContext('2d')?.drawImage(picture, x, y, width, height, 0, 0, size.width, size.height);
  picture.close();
  const file = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 1));
  if (!file) throw new Error('The browser could not draw the picture');
  return { path: URL.createObjectURL(file), mime: file.type, ...size, size: file.size };
};
