import type { ReactNode } from 'react';
import type { TextProps, TextStyle } from 'react-native';

/** What to draw so that a text that is too long loses the part that its owner says. */
export type CutText = (
  content: ReactNode,
  cut: Pick<TextProps, 'numberOfLines' | 'ellipsizeMode'>,
) => { content: ReactNode; look?: TextStyle };
