import { Platform } from 'react-native';
import * as Expo from 'expo-haptics';
import type { HapticKind, Haptics } from './haptics.types';

export type { HapticKind } from './haptics.types';

const { AndroidHaptics, ImpactFeedbackStyle, NotificationFeedbackType } = Expo;

// Android's own effects follow the system's haptic setting, its vibrations don't.
const android: Record<HapticKind, Expo.AndroidHaptics> = {
  light: AndroidHaptics.Keyboard_Tap,
  rigid: AndroidHaptics.Long_Press,
  soft: AndroidHaptics.Virtual_Key,
  success: AndroidHaptics.Confirm,
  error: AndroidHaptics.Reject,
  warning: AndroidHaptics.Reject,
  tap: AndroidHaptics.Clock_Tick,
};

const ios: Record<HapticKind, () => Promise<void>> = {
  light: () => Expo.impactAsync(ImpactFeedbackStyle.Light),
  rigid: () => Expo.impactAsync(ImpactFeedbackStyle.Rigid),
  soft: () => Expo.impactAsync(ImpactFeedbackStyle.Soft),
  success: () => Expo.notificationAsync(NotificationFeedbackType.Success),
  error: () => Expo.notificationAsync(NotificationFeedbackType.Error),
  warning: () => Expo.notificationAsync(NotificationFeedbackType.Warning),
  tap: () => Expo.selectionAsync(),
};

export const playHaptic: Haptics['playHaptic'] = kind => {
  const played = Platform.OS === 'android' ? Expo.performAndroidHapticsAsync(android[kind]) : ios[kind]();
  played.catch(() => undefined);
};
