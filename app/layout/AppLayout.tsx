// Everything that surrounds the screens: theme, store, organisation, rights, dialogs and sheets.
import { NavigationContainer } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';
import { store } from '@/app/store/store';
import { customThemePaper } from '@/components/theme/theme';
import { SlugContext } from '@/core/contexts';
import { globalNavigationRef } from '@/core/navigationRef';
import { AccessControl } from '@/features/auth/public';
import { RootStack } from './RootStack';

export const AppLayout = () => {
  const [slug, setSlug] = useState<string | undefined>();
  const [permissions, setPermissions] = useState<readonly string[]>([]);
  const slugValue = useMemo(() => ({ slug, setSlug }), [slug]);
  const accessValue = useMemo(() => ({ permissions, setPermissions }), [permissions]);
  return (
    <PaperProvider theme={customThemePaper}>
      <Provider store={store}>
        <SlugContext value={slugValue}>
          <AccessControl value={accessValue}>
            <NavigationContainer ref={globalNavigationRef}>
              <RootStack />
            </NavigationContainer>
          </AccessControl>
        </SlugContext>
      </Provider>
    </PaperProvider>
  );
};
