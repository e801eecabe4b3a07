import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { App } from './App';

/** The system may start the app without a screen, only to deliver a push. */
export const HeadlessCheck = ({ isHeadless = false }: { isHeadless?: boolean }) =>
  isHeadless ? null : (
    <GestureHandlerRootView style={styles.root}>
      <App />
    </GestureHandlerRootView>
  );

const styles = StyleSheet.create({ root: { flex: 1 } });
