// A screen whose code is read when it is first opened, so that the first screen doesn't wait for all others.
import { type ComponentType, useEffect, useState } from 'react';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { FailedScreen, SafeScreen } from './SafeScreen';

/** `onDemand(async () => (await import('./screens/UsersList')).UsersList)` */
export const onDemand = <P extends object>(load: () => Promise<ComponentType<P>>) => {
  // Kept for the next time, which is then drawn at once.
  let Loaded: ComponentType<P> | undefined;

  /** For code that will soon be wanted. A failure says nothing yet: opening the screen asks again. */
  const readAhead = () =>
    load().then(
      loaded => void (Loaded = loaded),
      () => undefined,
    );

  const ScreenOnDemand = (props: P) => {
    const [Screen, setScreen] = useState(() => Loaded);
    const [hasFailed, setHasFailed] = useState(false);
    useEffect(() => {
      if (Screen || hasFailed) return;
      let isGone = false;
      const show = (loaded: ComponentType<P>) => {
        Loaded = loaded;
        if (!isGone) setScreen(() => loaded);
      };
      // A browser reads the code over the network.
      const fail = (error: unknown) => {
        VTBugsnag.notify('The code of a screen could not be read', error);
        if (!isGone) setHasFailed(true);
      };
      load().then(show, fail);
      return () => {
        isGone = true;
      };
    }, [Screen, hasFailed]);

    if (hasFailed) return <FailedScreen onRetry={() => setHasFailed(false)} />;
    return <SafeScreen>{Screen ? <Screen {...props} /> : <VTSafeAreaView />}</SafeScreen>;
  };
  return Object.assign(ScreenOnDemand, { readAhead });
};
