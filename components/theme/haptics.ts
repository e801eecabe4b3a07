// The seven touch answers of the app. Which one fits: see each component.
import { playHaptic } from '@/core/phone/haptics';

export const VTHapticFeedback = {
  light: () => playHaptic('light'),
  rigid: () => playHaptic('rigid'),
  soft: () => playHaptic('soft'),
  success: () => playHaptic('success'),
  error: () => playHaptic('error'),
  warning: () => playHaptic('warning'),
  tap: () => playHaptic('tap'),
};
