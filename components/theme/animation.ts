import { Platform } from 'react-native';

// Phones move offset and opacity on a thread of their own; a browser has none and says so at each try.
export const hasAnimationThread = Platform.OS !== 'web';
