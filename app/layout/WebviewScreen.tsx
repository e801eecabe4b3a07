// Shows one web page inside the app, such as the terms.
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { applyDarkStatusBar, applyLightStatusBar } from '@/components/theme/statusBar';
import { PageFrame } from '@/components/webview/frame/PageFrame';
import type { ScreenProps } from '@/core/navigation';

export interface WebviewParams {
  url: string;
  title: string;
  /** "light" when the screen below uses the light status bar. */
  invokingScreenStatusBarTheme?: string;
}

export const WebviewScreen = ({ navigation, route }: ScreenProps<'WebviewScreen'>) => {
  const { url, title, invokingScreenStatusBarTheme } = route.params;
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(
    () =>
      navigation.addListener(
        'beforeRemove',
        invokingScreenStatusBarTheme === 'light' ? applyLightStatusBar : applyDarkStatusBar,
      ),
    [navigation, invokingScreenStatusBarTheme],
  );
  return (
    <VTSafeAreaView statusBarMode="dark">
      <VTHeader navigation={navigation} navTitle={title} />
      <VTView style={styles.page}>
        <PageFrame url={url} title={title} onLoadEnd={() => setIsLoaded(true)} />
        {isLoaded ? null : (
          <VTSpinner size="large" color={Colors.primaryVariant} style={[StyleSheet.absoluteFill, styles.cover]} />
        )}
      </VTView>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { backgroundColor: Colors.backgroundSecondary },
});
