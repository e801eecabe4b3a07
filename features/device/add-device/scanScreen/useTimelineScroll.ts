// Brings the step that runs into view, and the photos back when somebody may change them.
import { useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import type { TimeLineData } from '@/components/kit/TimelineStep/timeLineData';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { useAppSelector } from '@/core/store';
import { selectIsConnecting } from '@/framework/ble/public';

const room = 20;

export const useTimelineScroll = (timeLineData: TimeLineData, isBusy: boolean) => {
  const page = useRef<ScrollViewInstance>(null);
  const isFocused = useSafeIsFocused();
  const isConnecting = useAppSelector(selectIsConnecting);
  const [photos, , , connection] = timeLineData;
  const hint = connection ? connection.y1 - (photos?.y1 ?? 0) : 0;
  const isShown = connection !== undefined && (isBusy || isConnecting);
  useEffect(() => {
    if (isFocused) page.current?.scrollTo({ y: isShown ? Math.max(0, hint - room) : 0 });
  }, [isFocused, isShown, hint]);
  return page;
};
