// Every component of the kit in every state, by group, for development and for browser flows.
import { useFonts } from 'expo-font';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTModalController } from '@/components/hosts/dialogs';
import { KeyboardHost } from '@/components/hosts/keyboard/KeyboardHost';
import { VTToast, VTToastHost } from '@/components/hosts/toasts';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { VTBottomSheetController } from '@/components/kit/VTBottomSheet/VTBottomSheetController';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { ModalHost } from '@/components/kit/VTModal/ModalHost';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { textFaces } from '@/components/theme/textFaces';
import { customThemePaper } from '@/components/theme/theme';
import { PageList } from './PageList';
import { PageView } from './PageView';
import { pages } from './pages';
import { sampleStore } from './sampleStore';
import { useShownPageId } from './useShownPageId';

/**
 * Surrounds the pages with the providers they draw on: gestures, keyboard, Paper theme, store and
 * modals. The hosts for dialogs, toasts and the sheet are mounted once beside the pages, since a
 * page such as the place tree reaches the sheet through the shared bottomSheetRef and not through
 * props.
 */
export const Showroom = () => {
  const [areFontsReady] = useFonts(textFaces);
  const isWide = useOrientation() === 'LANDSCAPE';
  const [shownId, show] = useShownPageId();
  // An id that belongs to no page finds nothing, and then the list is drawn alone, whatever the
  // width.
  const shown = pages.find(({ id }) => id === shownId);
  // Must stay below the hooks, as React needs them called in the same order at each drawing.
  if (!areFontsReady) return null;

  // In landscape the list stays beside the page, so no way back is needed; else list and page take
  // each other's place. The key mounts a new PageView for each page, so that state such as a
  // scroll position isn't carried over.
  return (
    <GestureHandlerRootView style={styles.fill}>
      <KeyboardHost>
        <PaperProvider theme={customThemePaper}>
          <Provider store={sampleStore}>
            <ModalHost>
              <VTSafeAreaView statusBarMode="light">
                <VTHStack style={styles.fill}>
                  {isWide || !shown ? <PageList shownId={shown?.id} onChoose={show} isWide={isWide} /> : null}
                  {shown ? <PageView key={shown.id} page={shown} onBack={isWide ? undefined : () => show('')} /> : null}
                </VTHStack>
                <VTModalController />
                <VTToast />
                <VTBottomSheetController ref={bottomSheetRef} />
              </VTSafeAreaView>
            </ModalHost>
          </Provider>
        </PaperProvider>
        <VTToastHost />
      </KeyboardHost>
    </GestureHandlerRootView>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
