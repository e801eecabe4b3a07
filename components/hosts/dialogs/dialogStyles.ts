// Also for dialogs with content of their own, so that their titles, texts and buttons match.
import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';

// Neighbours share one line, and none runs along the card's own edge.
const line = StyleSheet.hairlineWidth;

export const styles = StyleSheet.create({
  titleText: { textAlign: 'center', margin: 20 },
  // A message longer than the screen scrolls: the buttons below it must stay in reach.
  messageView: { flexGrow: 0, flexShrink: 1 },
  messageAlone: { marginTop: 20 },
  messageText: { textAlign: 'center', marginHorizontal: 20 },
  buttonsView: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    minWidth: '100%',
    marginTop: 20,
    marginHorizontal: -line,
    marginBottom: -line,
    borderTopWidth: 0.5,
    borderColor: Colors.borderGrey,
  },
  buttonTouchable: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 14,
    paddingHorizontal: 10,
    borderWidth: line,
    marginTop: -line,
    marginEnd: -line,
    borderColor: Colors.borderGrey,
  },
  whole: { width: '100%' },
  half: { minWidth: '50%' },
  buttonText: { color: Colors.primary, textAlign: 'center' },
  disabledText: { color: Colors.disabledText },
  buttonWithIconView: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  btnIcon: { marginRight: 10 },
});
