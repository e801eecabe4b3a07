import { Platform, StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { getFontFamily, getFontSize } from '@/components/theme/fonts';

const isAndroid = Platform.OS === 'android';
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
      fontSize: isAndroid ? 20 : 34,
      lineHeight: isAndroid ? 25 : 35,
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
    code_inline: { backgroundColor: Colors.backgroundTertiary },
    code_block: { backgroundColor: Colors.backgroundTertiary },
    fence: { backgroundColor: Colors.backgroundTertiary },
    link: { fontFamily: getFontFamily('regular'), color: Colors.primary, textDecorationLine: 'underline' },
    hr: { ...rule, backgroundColor: Colors.transparent, height: 0, marginVertical: 10 },
  });
