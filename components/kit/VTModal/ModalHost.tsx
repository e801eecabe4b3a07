import type { ReactNode } from 'react';

// Browsers stack as many layers as they are given.
export const ModalHost = ({ children }: { children: ReactNode }) => children;
