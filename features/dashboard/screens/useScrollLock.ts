import { useState } from 'react';
import type { ScreenOrientation } from '@/core/phone/orientation';

/**
 * Whether the widgets can be scrolled. A newly chosen dashboard always can. After a turn of the screen it is possible
 * in portrait only, since landscape shows one widget at a time.
 */
export const useScrollLock = (dashboardUUID: string | undefined, orientation: ScreenOrientation) => {
  const [isScrollEnabled, enableScroll] = useState(true);
  const [seen, see] = useState({ dashboardUUID, orientation });
  if (seen.dashboardUUID !== dashboardUUID || seen.orientation !== orientation) {
    see({ dashboardUUID, orientation });
    enableScroll(seen.dashboardUUID !== dashboardUUID || orientation === 'PORTRAIT');
  }
  return { isScrollEnabled, toggleScroll: () => enableScroll(!isScrollEnabled) };
};
