import type { Haptics } from './haptics.types';
import { recordPhoneCall } from './records';

export type { HapticKind } from './haptics.types';

export const playHaptic: Haptics['playHaptic'] = kind => recordPhoneCall('haptics', 'play', kind);
