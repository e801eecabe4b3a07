import { createContext, useContext, useEffect } from 'react';

/** Keys of the rows that stand open in a list. One whose menu is open as well is there twice. */
export const OpenRows = createContext<unknown[]>([]);

/** For a row that opens in its place: while it is in view somebody reads it, and the list moves nothing. */
export const useOpenRow = (key: unknown, isOpen: boolean): void => {
  const openRows = useContext(OpenRows);
  useEffect(() => {
    if (!isOpen) return;
    openRows.push(key);
    return () => void openRows.splice(openRows.indexOf(key), 1);
  }, [openRows, key, isOpen]);
};
