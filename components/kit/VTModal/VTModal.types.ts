import type { ReactNode } from 'react';

export type VTModalProps = {
  visible: boolean;
  /** The phone's back key or Escape was pressed. */
  onRequestClose?: () => void;
  /** Whoever types below goes on typing: for layers that pass by themselves. */
  keepsKeyboard?: boolean;
  children?: ReactNode;
};
