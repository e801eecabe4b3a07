import { useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';

/**
 * Reports how far down a view lies in its parent, whenever that changes. A browser's layout events tell new sizes only:
 * here the parent is watched too, since it grows when something above moves the view.
 */
export const usePlace = (report: (y: number) => void) => {
  const viewRef = useRef<ViewInstance>(null);
  const latest = useLatestRef(report);
  useEffect(() => {
    const element = viewRef.current as unknown as HTMLElement | null;
    if (!element?.parentElement) return;
    let last: number | undefined;
    const observer = new ResizeObserver(() => {
      if (element.offsetTop === last) return;
      last = element.offsetTop;
      latest.current(last);
    });
    observer.observe(element);
    observer.observe(element.parentElement);
    return () => observer.disconnect();
  }, [latest]);
  return { viewRef };
};
