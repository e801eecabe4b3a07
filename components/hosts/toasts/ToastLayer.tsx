// A browser draws dialogs beside the whole app, so toasts have to leave it too.
import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View, type ViewStyle } from 'react-native';

export const ToastLayer = ({ children }: { children: ReactNode }) =>
  createPortal(
    <View pointerEvents="box-none" style={styles.layer}>
      {children}
    </View>,
    document.body,
  );

// The toolkit's dialogs lie at 9999.
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, position: 'fixed' as ViewStyle['position'], zIndex: 10_000 },
});
