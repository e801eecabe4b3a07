// A screen whose code is read when it is first opened, so that the first screen doesn't wait for all others.
import { type ComponentType, lazy, Suspense } from 'react';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';

/** `onDemand(async () => (await import('./screens/UsersList')).UsersList)` */
export const onDemand = <P extends object>(load: () => Promise<ComponentType<P>>) => {
  const Screen = lazy(async () => ({ default: await load() })) as unknown as ComponentType<P>;
  return function ScreenOnDemand(props: P) {
    return (
      <Suspense fallback={<VTSafeAreaView />}>
        <Screen {...props} />
      </Suspense>
    );
  };
};
