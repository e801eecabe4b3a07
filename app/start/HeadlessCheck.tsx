import { useEffect, useState } from 'react';
import { AppState, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { App } from './App';

const isOutOfSight = () => Platform.OS === 'ios' && AppState.currentState === 'background';

/**
 * To deliver a push, iOS starts the whole app in the background without saying so. The screens are drawn only once the
 * user opens the app.
 */
const useWasSeen = () => {
  const [wasSeen, setWasSeen] = useState(() => !isOutOfSight());
  useEffect(() => {
    if (wasSeen) return;
    const look = () => setWasSeen(before => before || !isOutOfSight());
    const listening = AppState.addEventListener('change', look);
    look();
    return () => listening.remove();
  }, [wasSeen]);
  return wasSeen;
};

/** The system may start the app without a screen, only to deliver a push. */
export const HeadlessCheck = ({ isHeadless = false }: { isHeadless?: boolean }) => {
  const wasSeen = useWasSeen();
  if (isHeadless || !wasSeen) return null;
  return (
    <GestureHandlerRootView style={styles.root}>
      <App />
    </GestureHandlerRootView>
  );
};

const styles = StyleSheet.create({ root: { flex: 1 } });
