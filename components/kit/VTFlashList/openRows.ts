import { createContext, useContext, useEffect } from 'react';

/** Keys of the rows that stand open in a list. */
export const OpenRows = createContext(new Set<unknown>());

/** For a row that opens in its place: while it is in view somebody reads it, and the list moves nothing. */
export const useOpenRow = (key: unknown, isOpen: boolean): void => {
  const openRows = useContext(OpenRows);
  useEffect(() => {
    if (!isOpen) return;
    openRows.add(key);
    return () => void openRows.delete(key);
  }, [openRows, key, isOpen]);
};
