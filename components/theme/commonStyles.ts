// Styles and measures that many screens share.
import { StyleSheet } from 'react-native';
import { Colors } from './Colors';

export const cardBorderRadius = 8;
export const bottomSheetFlatListFooterPadding = 100;
// In landscape the side away from the notch; the notch side takes the safe-area inset.
export const nonNotchPadding = 10;
export const defaultTreeViewIndentationMultiplier = 15;
export const textInputHMargin = 15;

export const commonStyles = StyleSheet.create({
  shadowStyle: {
    shadowColor: Colors.shadowColor,
    shadowOpacity: 0.16,
    shadowRadius: 5,
    shadowOffset: { width: 0, height: 3 },
    elevation: 4,
  },
  vtViewAsParentContainer: { backgroundColor: Colors.backgroundSecondary, flex: 1 },
  textBottomBorder: { borderBottomWidth: 0.75, borderBottomColor: Colors.borderBottomColor },
  bottomsheetItemParentView: {
    marginHorizontal: 10,
    borderBottomWidth: 0.5,
    borderBottomColor: Colors.borderBlueGrey,
    justifyContent: 'center',
  },
  searchBtnImg: { width: 22, height: 22, resizeMode: 'contain' },
  expandCollapseArrow: { tintColor: Colors.shadowColor, resizeMode: 'contain' },
  headerDownloadBtnImg: { width: 28, height: 28, resizeMode: 'contain' },
});
