// Who is signed in.
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTooltip } from '@/components/kit/VTTooltip/VTTooltip';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useAppSelector } from '@/core/store';
import { getUserInitials } from '@/core/utils/text';
import { selectUserSelf } from '@/features/organisation/public';

export const SidebarUserInfo = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { first_name, last_name, email } = useAppSelector(state => selectUserSelf(state).self);
  return (
    <VTHStack style={[styles.row, style]}>
      <VTView style={styles.avatar}>
        <VTText fontSize="h1" color={Colors.secondaryText}>
          {getUserInitials(first_name ?? '', 1)}
        </VTText>
      </VTView>
      <VTView style={styles.texts}>
        <VTText color={Colors.secondaryText} numberOfLines={1}>{`${first_name ?? '--'} ${last_name ?? ''}`}</VTText>
        <VTTooltip title={email ?? '--'}>
          <VTText fontSize="h4" fontWeight="light" color={Colors.secondaryText} numberOfLines={1} ellipsizeMode="tail">
            {email ?? '--'}
          </VTText>
        </VTTooltip>
      </VTView>
    </VTHStack>
  );
};

const avatarSize = 42;

const styles = StyleSheet.create({
  row: { width: '97%', marginBottom: 15, alignItems: 'center', overflow: 'hidden' },
  avatar: {
    width: avatarSize,
    height: avatarSize,
    borderRadius: avatarSize / 2,
    borderWidth: 1,
    borderColor: Colors.primary,
    backgroundColor: Colors.primaryVariant,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, marginStart: 10 },
});
