import { useEffect, useRef, useState } from 'react';
import { useReadAgain } from '@/components/hooks/useReadAgain';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useAppSelector } from '@/core/store';
import { selectDashboardList } from '../selectors';

/**
 * Grows whenever the same dashboard is opened again: from another screen, from the menu, or after a while without
 * news of the cloud.
 */
export const useOpenings = (dashboardUUID: string): number => {
  const isFocused = useSafeIsFocused();
  const { choices } = useAppSelector(selectDashboardList);
  const [openings, setOpenings] = useState(0);
  const seen = useRef<string>(undefined);
  const grow = () => setOpenings(count => count + 1);
  useEffect(() => {
    if (!isFocused) return;
    if (seen.current === dashboardUUID) grow();
    seen.current = dashboardUUID;
  }, [isFocused, choices, dashboardUUID]);
  useReadAgain(grow, isFocused);
  return openings;
};
