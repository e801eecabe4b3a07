import type { ReactNode } from 'react';
import { Modal, type ModalProps } from 'react-native';

export type VTModalProps = Pick<ModalProps, 'visible' | 'onRequestClose' | 'supportedOrientations'> & {
  children?: ReactNode;
};

// A layer over the whole screen. Its owner draws the backdrop and decides when it closes.
export const VTModal = ({ children, ...rest }: VTModalProps) => (
  <Modal {...rest} transparent statusBarTranslucent navigationBarTranslucent animationType="fade">
    {children}
  </Modal>
);
