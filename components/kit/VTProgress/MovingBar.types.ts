import type { StyleProp, ViewStyle } from 'react-native';

export interface MovingBarProps {
  style: StyleProp<ViewStyle>;
}

/** One way across its track, which it enters and leaves as a thin line. */
export const moveMs = 2000;
export const placesOnTrack = [-0.5, -0.3, 0.7] as const;
/** Phones can't draw what is scaled to nothing. */
export const widthsOnTrack = [0.0001, 0.6, 0.0001] as const;
