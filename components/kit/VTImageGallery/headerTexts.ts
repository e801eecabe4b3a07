import type { GalleryHeader, GalleryImageEntry } from './types';

export const headerTexts = (
  entry: GalleryImageEntry | undefined,
  custom: GalleryHeader | undefined,
  isLandscape: boolean,
) => {
  const title = custom?.title ?? entry?.title ?? 'Gallery';
  const subtitle = custom?.subtitle ?? entry?.subtitle;
  // A lying phone has no height for a strip.
  return isLandscape ? { title: subtitle ? `${title} | ${subtitle}` : title } : { title, subtitle };
};
