// Names that photos have or may have in the cloud, which replaces a photo by one of the same name.
import { readCloudNames } from '@/framework/offline/photoNames';

const given = new Set<string>();

export const countAsGiven = (names: readonly string[]): void => names.forEach(name => given.add(name));

/** Uploads of an app that was ended have given names, too: they stand with the photos that wait. */
export const countStoredNames = async (): Promise<void> => countAsGiven(await readCloudNames());

/** False for a name that another photo has. */
export const takeName = (name: string): boolean => {
  const isFree = !given.has(name);
  given.add(name);
  return isFree;
};
