import type { ReactNode } from 'react';

// On phones dialogs are part of the app's own view, and toasts come after them.
export const ToastLayer = ({ children }: { children: ReactNode }) => children;
