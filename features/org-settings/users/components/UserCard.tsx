import { memo, useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { useOpenRow } from '@/components/kit/VTFlashList/openRows';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { deepEqual } from '@/core/utils/deep';
import type { OrgUserRecord } from '../../types';
import { ExpandableView } from '../card/ExpandableView';
import { UserMenu } from './UserMenu';

interface UserCardProps {
  user: OrgUserRecord;
  /** The signed-in user can't block or delete himself. */
  isOwnCard: boolean;
  onPress: (userId: string) => void;
  testID: string;
}

export const UserCard = memo(
  ({ user, isOwnCard, onPress, testID }: UserCardProps) => {
    useOpenRow(user.id, Boolean(user.isExpanded));
    const isMember = Boolean(user.status?.invite_accepted);
    const press = useCallback(() => onPress(user.id), [onPress, user.id]);
    return (
      <VTCard onPress={press} testID={testID}>
        <VTView style={styles.card}>
          <VTHStack style={[styles.line, styles.besideMenu]}>
            <VTText fontSize="h2" fontWeight="semiBold" numberOfLines={1} style={styles.name}>
              {user.name}
            </VTText>
            {isOwnCard ? null : <UserMenu user={user} testID={testID} />}
          </VTHStack>
          <VTCollapsible key={user.id} isOpen={Boolean(user.isExpanded)}>
            <ExpandableView user={user} isOwnCard={isOwnCard} testID={testID} />
          </VTCollapsible>
          <VTHStack style={styles.line}>
            <VTText fontSize="h4" color={Colors.darkGrey} numberOfLines={1} style={styles.name}>
              {user.email}
            </VTText>
            <VTText
              fontSize="h5"
              color={isMember ? Colors.success : Colors.disabledText}
              numberOfLines={1}
              ellipsizeMode="middle"
              style={styles.status}
            >
              {isMember ? 'Online' : 'Invitation Pending'}
            </VTText>
          </VTHStack>
        </VTView>
      </VTCard>
    );
  },
  (before, after) =>
    before.isOwnCard === after.isOwnCard &&
    before.testID === after.testID &&
    before.onPress === after.onPress &&
    deepEqual(before.user, after.user),
);

const styles = StyleSheet.create({
  card: { flex: 1, paddingHorizontal: 14, paddingVertical: 10 },
  line: { justifyContent: 'space-between', alignItems: 'center', gap: 12, minHeight: 28 },
  // Keeps the card without a menu as high as the others.
  besideMenu: { minHeight: 40 },
  name: { flexShrink: 1 },
  status: { textAlign: 'right', flexShrink: 0, maxWidth: '50%' },
});
