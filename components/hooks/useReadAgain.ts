import { useEffect, useRef } from 'react';
import { selectMissedAt } from '@/core/channels/missedNews';
import { useAppSelector } from '@/core/store';
import { useLatestRef } from './useLatestRef';

/**
 * Runs `read` after changes of the cloud were missed: at once while the user looks, else when the user looks again.
 * What is shown stays until the answer comes, so `read` asks quietly.
 */
export const useReadAgain = (read: () => void, isLookedAt: boolean, selectWhen = selectMissedAt): void => {
  const missedAt = useAppSelector(selectWhen);
  const readAt = useRef(missedAt);
  const latest = useLatestRef(read);
  useEffect(() => {
    if (!isLookedAt || missedAt <= readAt.current) return;
    readAt.current = missedAt;
    latest.current();
  }, [isLookedAt, missedAt, latest]);
};
