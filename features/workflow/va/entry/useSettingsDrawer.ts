import { useMemo, useState } from 'react';
import { useOrientation } from '@/components/hooks/useOrientation';
import { useBackKeyOfCover } from '@/components/hooks/useBackKey';
import { deviceHeight, deviceWidth } from '@/components/theme/metrics';

/** The drawer beside the screens of an analysis. */
export const useSettingsDrawer = () => {
  const orientation = useOrientation();
  const [openedIn, setOpenedIn] = useState<typeof orientation | null>(null);
  // A turn of the screen closes the drawer for good: turning back doesn't open it again.
  if (openedIn !== null && openedIn !== orientation) setOpenedIn(null);
  const isOpen = openedIn === orientation;
  const drawer = useMemo(
    () => ({ isOpen, open: () => setOpenedIn(orientation), close: () => setOpenedIn(null) }),
    [isOpen, orientation],
  );
  // The back key closes the drawer. Otherwise the screen below would leave the analysis, and the chosen settings would
  // be lost.
  useBackKeyOfCover(isOpen, drawer.close);
  return { drawer, width: orientation === 'PORTRAIT' ? 0.85 * deviceWidth : 0.5 * deviceHeight };
};
