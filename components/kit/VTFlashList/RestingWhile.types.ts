import type { ReactNode } from 'react';

export interface RestingWhileProps {
  isHidden: boolean;
  children: ReactNode;
}
