import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';

// Phones cut a line wherever they are told to.
export const cutAtStart: TextStyle = {};

export const markedAsLeftToRight = (content: ReactNode): ReactNode => content;
