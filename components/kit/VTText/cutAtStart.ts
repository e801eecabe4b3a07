import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';

// Browsers only know how to cut the end of a line, which for a line that runs to the left is its start.
export const cutAtStart: TextStyle = { writingDirection: 'rtl', textAlign: 'left' };

/** The mark keeps a full stop behind the last word. */
export const markedAsLeftToRight = (content: ReactNode): ReactNode => (typeof content === 'string' ? `${content}\u200e` : content);
