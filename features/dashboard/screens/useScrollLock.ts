import { useState } from 'react';
import type { ScreenOrientation } from '@/core/phone/orientation';

/** Another dashboard scrolls; a screen on its side shows one widget at a time and doesn't. */
export const useScrollLock = (dashboardUUID: string | undefined, orientation: ScreenOrientation) => {
  const [isScrollEnabled, enableScroll] = useState(true);
  const [seen, see] = useState({ dashboardUUID, orientation });
  if (seen.dashboardUUID !== dashboardUUID || seen.orientation !== orientation) {
    see({ dashboardUUID, orientation });
    enableScroll(seen.dashboardUUID !== dashboardUUID || orientation === 'PORTRAIT');
  }
  return { isScrollEnabled, toggleScroll: () => enableScroll(!isScrollEnabled) };
};
