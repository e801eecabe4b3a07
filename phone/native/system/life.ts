// The app's life between other apps: its state, links, and the system's keys.
import { soon } from '../tasks';
import { phone } from '../engine';
import { modules } from '../modules';
import { emit } from '../callables';
import { log, on } from '../wire';

let appState = 'active';
modules.AppState = {
  getConstants: () => ({ initialAppState: appState }),
  getCurrentAppState: (answer: (state: object) => void) => soon(() => answer({ app_state: appState })),
};
export const isActive = (): boolean => appState === 'active';
on('appState', (state: string) => {
  appState = state;
  emit('appStateDidChange', { app_state: state });
});
on('backKey', () => emit('hardwareBackPress'));

const links = {
  getInitialURL: () => Promise.resolve(phone.openedBy ?? null),
  canOpenURL: () => Promise.resolve(true),
  openURL: (url: string) => {
    log('Opens', url);
    return Promise.resolve(true);
  },
};
modules.IntentAndroid = links;
modules.LinkingManager = links;
on('link', (url: string) => emit('url', { url }));

const no = (answer: (isOn: boolean) => void) => answer(false);
modules.AccessibilityInfo = { isReduceMotionEnabled: no, isTouchExplorationEnabled: no };
modules.AccessibilityManager = { getCurrentReduceMotionState: no, getCurrentVoiceOverState: no };
