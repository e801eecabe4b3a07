import { useState } from 'react';

// A page that ends its own process each time must not be opened for ever.
const mostVisits = 4;

/** Phones short of memory end pages that nobody looks at, and leave a white place behind: these open again. */
export const useEndedPage = () => {
  const [visit, setVisit] = useState(1);
  const openAgain = () => setVisit(count => Math.min(count + 1, mostVisits));
  return { visit, endings: { onContentProcessDidTerminate: openAgain, onRenderProcessGone: openAgain } };
};
