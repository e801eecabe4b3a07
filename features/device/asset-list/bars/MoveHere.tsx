/*
 * Offers to drop the selected asset at the present place or to give up the move. It keeps no
 * state: the host decides through isOffered whether this place will do.
 */
import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { SelectionPanel } from './SelectionPanel';

interface MoveHereProps {
  /**
   * When false, the button stays visible but is dimmed and can't be pressed.
   */
  isOffered: boolean;
  moveHereClicked: () => void;
  cancelClicked: () => void;
  /**
   * A prefix for both buttons: 'BAR' would give 'BAR/CANCEL' and 'BAR/MOVE_HERE'.
   */
  testID: string;
}

/** Stays while the user walks through the tree to the group that is to receive the selected asset. */
export const MoveHere = ({ isOffered, moveHereClicked, cancelClicked, testID }: MoveHereProps) => (
  <SelectionPanel height={120}>
    <VTView style={styles.filler} />
    <VTButton mode="text" onPress={cancelClicked} testID={`${testID}/CANCEL`}>
      Cancel
    </VTButton>
    <VTButton
      mode="text"
      disabled={!isOffered}
      style={!isOffered && styles.refused}
      onPress={moveHereClicked}
      testID={`${testID}/MOVE_HERE`}
    >
      Move Here
    </VTButton>
  </SelectionPanel>
);

const styles = StyleSheet.create({ filler: { flex: 1 }, refused: { opacity: 0.4 } });
