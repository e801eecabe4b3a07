// The one look of the cards for signing in, resetting a password and accepting an invitation.
import { Platform, StyleSheet } from 'react-native';
import { isTablet } from '@/components/theme/metrics';
import { Colors } from '@/components/theme/Colors';

export const authCommonStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.backgroundSecondary },
  content: {
    flexGrow: 1,
    paddingTop: Platform.OS === 'ios' ? 50 : 30,
    paddingHorizontal: 16,
    paddingBottom: 24,
    gap: 24,
  },
  card: {
    width: isTablet ? '70%' : '100%',
    alignSelf: 'center',
    paddingHorizontal: 20,
    paddingVertical: 16,
    borderWidth: 1,
    borderColor: Colors.borderGreySecondary,
    borderRadius: 8,
    backgroundColor: Colors.background,
  },
  singleBtnParentRow: { marginTop: 20 },
  doubleBtnParentRow: { marginTop: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  textLink: { minHeight: 44, justifyContent: 'center' },
  formDoneBtn: { alignSelf: 'flex-end', minWidth: 120 },
  formDoneBtnCenterStyleModifier: { alignSelf: 'center' },
});
