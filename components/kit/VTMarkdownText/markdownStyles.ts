import { Platform, StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { getFontFamily, getFontSize } from '@/components/theme/fonts';

const isIos = Platform.OS === 'ios';
const codeBlock = {
  backgroundColor: Colors.backgroundTertiary,
  borderColor: Colors.borderGreySecondary,
  marginVertical: 8,
};
const rule = { borderBottomWidth: 1, borderBottomColor: Colors.borderGrey };

export const makeMarkdownStyles = () =>
  StyleSheet.create({
    body: { fontFamily: getFontFamily('regular'), fontSize: getFontSize(14), color: Colors.primaryText },
    heading1: { fontFamily: getFontFamily('semiBold'), fontSize: getFontSize(32) },
    heading2: { fontFamily: getFontFamily('semiBold'), fontSize: getFontSize(28) },
    heading3: { fontFamily: getFontFamily('medium'), fontSize: getFontSize(24) },
    heading4: { fontFamily: getFontFamily('medium'), fontSize: getFontSize(20) },
    heading5: { fontFamily: getFontFamily('medium'), fontSize: getFontSize(16) },
    heading6: { fontFamily: getFontFamily('medium'), fontSize: getFontSize(14) },
    // The face carries the weight: a weight on top of it would be drawn bold twice.
    strong: { fontFamily: getFontFamily('semiBold'), fontWeight: 'normal' },
    em: { fontFamily: getFontFamily('italics'), fontStyle: 'normal' },
    list_item: { fontFamily: getFontFamily('regular') },
    bullet_list_icon: {
      fontFamily: getFontFamily('medium'),
      fontSize: isIos ? 34 : 20,
      lineHeight: isIos ? 35 : 25,
      marginLeft: 10,
      marginRight: 10,
      marginBottom: -15,
    },
    blockquote: {
      fontFamily: getFontFamily('regular'),
      color: Colors.disabledText,
      backgroundColor: Colors.transparent,
      borderLeftWidth: 4,
      borderLeftColor: Colors.borderGrey,
      paddingLeft: 10,
      marginLeft: 0,
    },
    // Inside a line there is no room for a frame.
    code_inline: { backgroundColor: Colors.backgroundTertiary, padding: 0, borderWidth: 0 },
    code_block: codeBlock,
    fence: codeBlock,
    table: { borderColor: Colors.borderGrey },
    tr: { borderColor: Colors.borderGrey },
    link: { fontFamily: getFontFamily('regular'), color: Colors.primary, textDecorationLine: 'underline' },
    hr: { ...rule, backgroundColor: Colors.transparent, height: 0, marginVertical: 10 },
  });
