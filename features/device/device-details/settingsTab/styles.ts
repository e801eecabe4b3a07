// Shared with the photos, which stand in the same column of cards.
import { StyleSheet } from 'react-native';

/**
 * The column stops growing at 760 and stays centred on wider screens. In the top row the name may
 * shrink and takes at most 76%, while the automatic margin pushes the reboot button to the end.
 */
export const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { width: '100%', maxWidth: 760, alignSelf: 'center', paddingTop: 4, paddingBottom: 32 },
  top: { height: 46, marginHorizontal: 16, marginBottom: 12, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, maxWidth: '76%' },
  reboot: { marginStart: 'auto' },
  simChoice: { alignSelf: 'flex-end', marginEnd: 12 },
  body: { paddingHorizontal: 16, paddingBottom: 14 },
  card: { justifyContent: 'space-between', paddingHorizontal: 16, height: 50 },
  replace: { minWidth: 160, alignSelf: 'center', marginTop: 12 },
});
