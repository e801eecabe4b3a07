import { useEffect, useMemo } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { onChangeTextDebounceTime } from '@/core/config/constants';
import { debounce } from '@/core/utils/debounce';

/**
 * Reports a typed text once the typing has paused. A bar that goes away reports nothing more. Keyboards put a blank
 * behind each word that they suggest: it belongs to no name.
 */
export const useDelayedReport = (report?: (text: string) => void) => {
  const latest = useLatestRef(report);
  const reportLater = useMemo(
    () => debounce((text: string) => latest.current?.(text.trim()), onChangeTextDebounceTime),
    [latest],
  );
  useEffect(() => reportLater.cancel, [reportLater]);
  return reportLater;
};
