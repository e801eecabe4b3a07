import { useEffect } from 'react';
import { VTBugsnag } from '@/core/logging/bugsnag';

/** Lets crash reports say on which screen the user was. */
export const useScreenContext = (title: string): void => {
  useEffect(() => {
    VTBugsnag.setContext(`In - ${title}`);
    return () => VTBugsnag.setContext(`Left - ${title}`);
  }, [title]);
};
