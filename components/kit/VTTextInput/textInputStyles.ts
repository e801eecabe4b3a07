import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { getFontFamily, getFontSize } from '@/components/theme/fonts';

const isAndroid = Platform.OS === 'android';

// The underline shows the focus; the browser's own ring would be drawn through the label.
const noFocusRing = { outlineStyle: 'none' } as unknown as TextStyle;

export const textInputStyles = StyleSheet.create({
  field: {
    textAlignVertical: 'center',
    fontFamily: getFontFamily('regular'),
    fontSize: getFontSize('h3'),
    color: Colors.primaryText,
    height: isAndroid ? 36 : 34,
    ...(Platform.OS === 'web' ? noFocusRing : {}),
    ...(isAndroid ? { padding: 0 } : {}),
  },
  disabledField: { color: Colors.disabledText, fontFamily: getFontFamily('light') },
  belowFloatingLabel: { marginTop: 30 },
  besideEditButtons: { paddingEnd: 120 },
  editButtons: {
    position: 'absolute',
    end: 0,
    top: 0,
    bottom: 0,
    width: 100,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  done: { backgroundColor: Colors.tertiary },
  cancel: { backgroundColor: Colors.cancelRed },
  eye: { position: 'absolute', alignSelf: 'center', right: -4, bottom: -4 },
  underline: { height: 1 },
});
