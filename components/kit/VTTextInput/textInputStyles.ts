import { Platform, StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { getFontFamily, getFontSize } from '@/components/theme/fonts';

const isAndroid = Platform.OS === 'android';

export const textInputStyles = StyleSheet.create({
  field: {
    textAlignVertical: 'center',
    fontFamily: getFontFamily('regular'),
    fontSize: getFontSize('h3'),
    color: Colors.primaryText,
    height: isAndroid ? 36 : 34,
    // The underline shows the focus.
    outlineWidth: 0,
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
