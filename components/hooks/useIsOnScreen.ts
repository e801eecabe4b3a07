import { startTransition, useEffect, useState } from 'react';

/** True once a frame with the contents was shown. What a screen can do without at first is drawn after that. */
export const useIsOnScreen = (hasContents = true): boolean => {
  const [isOnScreen, setIsOnScreen] = useState(false);
  useEffect(() => {
    if (!hasContents) return;
    // When the second frame begins, the first one stands.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => startTransition(() => setIsOnScreen(true)));
    });
    return () => {
      cancelAnimationFrame(frame);
      setIsOnScreen(false);
    };
  }, [hasContents]);
  return isOnScreen;
};
