// How urgent the step from the installed version to the one in the store is.
export enum UpdateType {
  OPTIONAL,
  FORCED,
  NONE,
}

interface Version {
  numbers: [major: number, minor: number, patch: number];
  /** Parts of a pre-release, which comes before its release. */
  preRelease: string[];
}

const pattern = /^(\d+)\.(\d+)\.(\d+)(?:-([0-9A-Za-z.-]+))?(?:\+[0-9A-Za-z.-]+)?$/;

function parse(text: string): Version | undefined {
  const found = pattern.exec(text.trim());
  if (!found) return undefined;
  const [, major, minor, patch, preRelease] = found;
  return { numbers: [Number(major), Number(minor), Number(patch)], preRelease: preRelease?.split('.') ?? [] };
}

const isNumber = (part: string) => /^\d+$/.test(part);

function comparePart(a: string | undefined, b: string | undefined): number {
  if (a === b) return 0;
  if (a === undefined || b === undefined) return a === undefined ? -1 : 1;
  if (isNumber(a) && isNumber(b)) return Number(a) - Number(b);
  if (isNumber(a) !== isNumber(b)) return isNumber(a) ? -1 : 1;
  return a < b ? -1 : 1;
}

function comparePreRelease(a: string[], b: string[]): number {
  if (a.length === 0 || b.length === 0) return b.length - a.length;
  const length = Math.max(a.length, b.length);
  return Array.from({ length }, (_, place) => comparePart(a[place], b[place])).find(order => order !== 0) ?? 0;
}

const firstDifference = (a: Version, b: Version) => a.numbers.findIndex((number, place) => number !== b.numbers[place]);

export function getUpdateType(installedVersion: string, storeVersion: string): UpdateType {
  const [installed, offered] = [parse(installedVersion), parse(storeVersion)];
  if (!installed || !offered) {
    console.error(`Not a version: installed "${installedVersion}", in the store "${storeVersion}"`);
    return UpdateType.NONE;
  }
  const place = firstDifference(installed, offered);
  const order =
    place < 0
      ? comparePreRelease(installed.preRelease, offered.preRelease)
      : installed.numbers[place]! - offered.numbers[place]!;
  if (order >= 0) {
    console.info('App is already up to date');
    return UpdateType.NONE;
  }
  const isPreRelease = installed.preRelease.length > 0 || offered.preRelease.length > 0;
  return !isPreRelease && (place === 0 || place === 1) ? UpdateType.FORCED : UpdateType.OPTIONAL;
}
