import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Colors } from '@/components/theme/Colors';
import { applyDarkStatusBar, applyLightStatusBar } from '@/components/theme/statusBar';

export type VTSafeAreaViewProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  // "skip_set" leaves the bar alone, for a root whose screens set it themselves.
  statusBarMode?: 'dark' | 'light' | 'skip_set';
};

// The root of a screen: its parts read the safe-area insets from here and pad themselves.
export const VTSafeAreaView = ({ children, style, statusBarMode = 'dark' }: VTSafeAreaViewProps) => {
  useEffect(() => {
    if (statusBarMode === 'dark') applyDarkStatusBar();
    if (statusBarMode === 'light') applyLightStatusBar();
  }, [statusBarMode]);
  return <SafeAreaProvider style={[styles.root, style]}>{children}</SafeAreaProvider>;
};

const styles = StyleSheet.create({ root: { backgroundColor: Colors.backgroundSecondary } });
