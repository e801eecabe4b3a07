// The splash's look until the app can be used, then the app; toasts lie above both.
import { AppLayout } from '@/app/layout/AppLayout';
import { KeyboardHost } from '@/components/hosts/keyboard/KeyboardHost';
import { VTToastHost } from '@/components/hosts/toasts';
import { SafeScreen } from '@/components/screen-state/SafeScreen';
import { PostSplashScreenLoader } from './PostSplashScreenLoader';
import { useStartUp } from './useStartUp';

export const App = () => {
  const isReady = useStartUp();
  return (
    <KeyboardHost>
      {isReady ? (
        <SafeScreen>
          <AppLayout />
        </SafeScreen>
      ) : (
        <PostSplashScreenLoader />
      )}
      <VTToastHost />
    </KeyboardHost>
  );
};
