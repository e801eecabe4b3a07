import type { CutText } from './cutText.types';

// Phones cut a text wherever they are told.
export const cutText: CutText = content => ({ content });
