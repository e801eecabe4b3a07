import { useRef, useState } from 'react';

// A page that ends its own process each time must not be opened for ever.
const mostShortLives = 4;
const shortLifeMs = 60_000;

/** Phones short of memory end pages that nobody looks at, and leave a white place behind: these open again. */
export const useEndedPage = () => {
  const [visit, setVisit] = useState(1);
  const lives = useRef({ short: 0, endedAt: 0 });
  const openAgain = () => {
    const endedAt = Date.now();
    const isShort = endedAt - lives.current.endedAt < shortLifeMs;
    lives.current = { endedAt, short: isShort ? lives.current.short + 1 : 1 };
    if (lives.current.short < mostShortLives) setVisit(count => count + 1);
  };
  return { visit, endings: { onContentProcessDidTerminate: openAgain, onRenderProcessGone: openAgain } };
};
