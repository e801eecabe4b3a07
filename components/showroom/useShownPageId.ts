import { useState } from 'react';

const idInAddress = () => window.location.hash.replace('#/', '');

// In a browser the page stands in the address, so that it can be linked and reloaded.
export const useShownPageId = (): [string, (id: string) => void] => {
  const [id, setId] = useState(idInAddress);
  const show = (next: string) => {
    window.location.hash = `/${next}`;
    setId(next);
  };
  return [id, show];
};
