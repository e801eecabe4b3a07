// Forms of a text for people, test ids and versions.

/** The first two names' first letters, or the first two letters of a single name. */
export const getUserInitials = (name: string | null | undefined, most = 2): string => {
  const [first = '', second] = (name ?? '').split(' ');
  const initials = second === undefined ? first.slice(0, 2) : first.slice(0, 1) + second.slice(0, 1);
  return initials.toUpperCase().slice(0, most) || 'U';
};

/** "alarmStatus" becomes "Alarm Status". */
export const camelCaseToTitleCase = (text: string): string =>
  text
    .replace(/[A-Z]/g, ' $&')
    .replace(/^./, first => first.toUpperCase())
    .trim();

export const toTitleCase = (text: string): string =>
  text
    .split(' ')
    .map(word => word.slice(0, 1).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ');

export const addEllipsisMiddle = (text: string, most: number): string => {
  if (text.length <= most) return text;
  const half = Math.floor(most / 2);
  return `${text.slice(0, half)}...${text.slice(text.length - half)}`;
};

export const getCharacterAfter = (text: string, marker: string): string | undefined => {
  const place = text.indexOf(marker);
  return place < 0 ? undefined : text[place + marker.length];
};

export const getSubstringAfterDelimiter = (text: string, delimiter = ' - '): string => {
  const place = text.indexOf(delimiter);
  return place < 0 ? text : text.slice(place + delimiter.length);
};

export const removeLastDot = (text: string): string => text.replace(/\.$/, '');

/** "05.011.000" becomes "5.11.0". */
export const removeLeadingZeros = (version: string): string =>
  version
    .split('.')
    .map(part => part.replace(/^0+/, '') || '0')
    .join('.');

/** The part of a test id that stands for a visible label. */
export const convertToUpperCaseAndReplace = <T extends string | undefined>(text: T): T =>
  text?.toUpperCase().replace(/\s/g, '_') as T;

/** Takes away what all texts begin with. */
export const removeCommonPrefixFromStrArray = (texts: readonly string[]): string[] => {
  const [first = '', ...others] = texts;
  if (others.length === 0) return [...texts];
  let shared = 0;
  while (shared < first.length && others.every(other => other[shared] === first[shared])) shared++;
  return texts.map(text => text.slice(shared).trim());
};

const partsOf = (text: string, separator: string) => {
  const [first, ...others] = text.split(separator);
  return others.length === 0 ? undefined : [first, ...others.sort()].join(separator);
};

/** True when one of the texts has the same first part and the same further parts in any order. */
export const compareStringToArrayOfStrings = (text: string, texts: readonly string[], separator: string): boolean => {
  const wanted = partsOf(text, separator);
  return wanted !== undefined && texts.some(other => partsOf(other, separator) === wanted);
};
