import { useState } from 'react';

/** Whether a screen's search bar stands in place of its title. Closing it ends the search. */
export const useSearchBar = (search: (text: string) => void) => {
  const [isOpen, setIsOpen] = useState(false);
  return {
    isOpen,
    open: () => setIsOpen(true),
    close: () => {
      setIsOpen(false);
      search('');
    },
  };
};
