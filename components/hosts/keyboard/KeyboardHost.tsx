import type { ReactNode } from 'react';

// A browser makes room for its keyboard itself.
export const KeyboardHost = ({ children }: { children: ReactNode }) => children;
