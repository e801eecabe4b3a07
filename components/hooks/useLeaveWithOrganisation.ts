import { useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useLatestRef } from './useLatestRef';
import { usePreviousState } from './usePreviousState';

/** Closes a screen when the organisation changes, since what it shows belongs to the former one. */
export const useLeaveWithOrganisation = (leave: () => void): void => {
  const { slug } = useSlugContext();
  const former = usePreviousState(slug);
  const hasChanged = Boolean(former && slug && former !== slug);
  const latest = useLatestRef(leave);
  useEffect(() => {
    if (hasChanged) latest.current();
  }, [hasChanged, latest]);
};
