import { StyleSheet } from 'react-native';
import { zIndexLevels } from '@/core/config/constants';
import { bottomSheetFlatListFooterPadding } from '@/components/theme/commonStyles';
import { Colors } from '@/components/theme/Colors';
import { unreachable } from '@/components/theme/unreachable';

export const tabletSideMargin = 200;

// Screens reuse the footer and the spinner's place for lists in sheets of their own.
export const bottomSheetStyles = StyleSheet.create({
  container: { zIndex: zIndexLevels.highest },
  // A screen's own sheet darkens its header too.
  backdrop: { zIndex: zIndexLevels.highest },
  // An invisible sheet would still take touches, so it is moved away too: upward, because pages can't be scrolled
  // there.
  hidden: { opacity: 0, transform: [{ translateY: -10_000 }], ...unreachable.style },
  background: { backgroundColor: Colors.background, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  titleRow: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingStart: 16, paddingEnd: 4 },
  title: { flex: 1 },
  closeButton: { minWidth: 64 },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: Colors.borderGrey, alignSelf: 'stretch' },
  list: { flex: 1 },
  bottomSheetListFooter: { height: bottomSheetFlatListFooterPadding },
  emptyBottomSheetSpinner: { marginTop: 48 },
});
