/*
 * Draws the note as plain text with a coloured bar at its start edge. It compares no
 * organisations, so the caller decides when it appears.
 */
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

interface GroupSelectionNoteProps {
  /**
   * Goes into the sentence word for word, so a new value has to read well there.
   */
  groupOrPowertrain: 'group' | 'powertrain';
  orgName: string;
}

/** Warns that the picked place belongs to another sub-organisation. */
export const GroupSelectionNote = ({ groupOrPowertrain, orgName }: GroupSelectionNoteProps) => (
  <VTView style={styles.note}>
    <VTText style={styles.text}>
      {`Note - The ${groupOrPowertrain} will be created in the selected `}
      <VTText fontWeight="semiBold">{orgName}</VTText>
      {' Sub-Organization.'}
    </VTText>
  </VTView>
);

const styles = StyleSheet.create({
  note: {
    padding: 10,
    borderStartWidth: 5,
    borderStartColor: Colors.primary,
    borderRadius: 4,
    backgroundColor: Colors.backgroundTertiary,
  },
  text: { fontStyle: 'italic' },
});
