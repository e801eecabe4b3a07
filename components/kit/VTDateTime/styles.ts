import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/Colors';
import { cardBorderRadius } from '@/components/theme/commonStyles';
import type { customThemePaper } from '@/components/theme/theme';

export const dialogHeaderHeight = 52;

/** The family's shared look, from the fonts of the theme. */
export const makeStyles = ({ fonts }: Pick<typeof customThemePaper, 'fonts'>) =>
  StyleSheet.create({
    backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.backdrop },
    card: {
      maxHeight: '100%',
      borderRadius: cardBorderRadius,
      backgroundColor: Colors.backgroundSecondary,
      overflow: 'hidden',
    },
    header: {
      height: dialogHeaderHeight,
      width: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: 16,
      backgroundColor: Colors.background,
      borderBottomWidth: 1,
      borderBottomColor: Colors.backgroundTertiary,
    },
    label: { fontFamily: fonts.labelLarge.fontFamily, fontSize: fonts.labelLarge.fontSize },
    value: { fontFamily: fonts.labelSmall.fontFamily, fontSize: fonts.labelSmall.fontSize },
    weekday: {
      fontFamily: fonts.labelMedium.fontFamily,
      fontSize: fonts.labelMedium.fontSize,
      color: Colors.disabledText,
    },
    error: { color: Colors.error, textAlign: 'center' },
  });
