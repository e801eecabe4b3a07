import { Modal } from 'react-native';
import { useSecondPressIgnored } from './secondPress';
import type { VTModalProps } from './VTModal.types';

/**
 * A layer over the whole screen. Its owner draws the backdrop and decides when it closes.
 * It fades in but closes at once: a closed modal gives the focus back, which ends a press that has begun meanwhile.
 * Each opening is a modal of its own: one that comes back at once would hear neither Escape nor the tabulator.
 */
export const VTModal = ({ visible, onRequestClose, children }: VTModalProps) => {
  useSecondPressIgnored(visible);
  return visible ? (
    <Modal onRequestClose={onRequestClose} transparent animationType="fade">
      {children}
    </Modal>
  ) : null;
};
