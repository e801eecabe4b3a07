// Finding records by a text that the user types.
import { deepCopy } from './deep';

const holds = (value: unknown, lowerCaseText: string) =>
  typeof value === 'string' && value.toLowerCase().includes(lowerCaseText);

/** Copies of the records whose field holds the text; with a blank key, copies of all. */
export const getSearchedListFromFullList = <T extends object>(
  fullList: readonly T[],
  searchText: string,
  searchKey: string,
): T[] => {
  if (searchKey.trim() === '') return fullList.map(deepCopy);
  const wanted = searchText.toLowerCase();
  const found = fullList.filter(record => {
    try {
      return holds((record as Record<string, unknown>)[searchKey], wanted);
    } catch {
      console.warn(`Error while searching fullList with searchText = ${searchText} | searchKey = ${searchKey}`);
      return false;
    }
  });
  return found.map(deepCopy);
};

/** The records of which any filled field holds the text. */
export const filterObjArrayWithValueIncludes = <T extends object>(list: readonly T[], searchText: string): T[] => {
  const wanted = searchText.toLowerCase();
  return list.filter(record =>
    Object.values(record).some((value: unknown) => Boolean(value) && String(value).toLowerCase().includes(wanted)),
  );
};
