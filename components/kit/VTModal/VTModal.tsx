import { Modal } from 'react-native';
import type { VTModalProps } from './VTModal.types';

// A layer over the whole screen. Its owner draws the backdrop and decides when it closes.
export const VTModal = ({ visible, onRequestClose, children }: VTModalProps) => (
  <Modal visible={visible} onRequestClose={onRequestClose} transparent animationType="fade">
    {children}
  </Modal>
);
