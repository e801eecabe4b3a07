import { useCallback, useEffect, useRef } from 'react';
import { onChangeTextDebounceTime } from '@/core/config/constants';

/** Reports a typed text once the typing has paused. A bar that goes away reports nothing more. */
export const useDelayedReport = (report?: (text: string) => void) => {
  const latest = useRef(report);
  latest.current = report;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancel = useCallback(() => clearTimeout(timer.current), []);
  const reportLater = useCallback((text: string) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latest.current?.(text), onChangeTextDebounceTime);
  }, []);
  useEffect(() => cancel, [cancel]);
  return { reportLater, cancel };
};
