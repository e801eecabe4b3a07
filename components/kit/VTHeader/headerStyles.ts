import { Platform, StyleSheet } from 'react-native';
import { zIndexLevels } from '@/core/config/constants';
import { Colors } from '@/components/theme/Colors';
import { customThemePaper } from '@/components/theme/theme';

export const headerButtonSize = 40;

const title = customThemePaper.fonts.titleMedium;

export const headerStyles = StyleSheet.create({
  bar: { backgroundColor: Colors.primaryVariant, zIndex: zIndexLevels.middle },
  title: { color: Colors.secondaryText, fontFamily: title.fontFamily, fontSize: title.fontSize },
  // The title's letters sit higher on Android.
  titlePlace: { paddingTop: Platform.OS === 'android' ? 4 : 0 },
});
