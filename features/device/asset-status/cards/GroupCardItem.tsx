/*
 * Draws the content of a group's row: indicator and name at the start, badges and an arrow at the
 * end. It only displays; pressing and disabling belong to the card around it, which passes its
 * state in.
 */
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { Colors } from '@/components/theme/Colors';
import { AssetStatusIndicator } from '../indicators/AssetStatusIndicator';
import type { GroupNode } from '@/features/device/assets/public';
import { AssetCardBadgeTextComponent } from './AssetCardBadgeTextComponent';
import { partNameOf } from './powertrainDisplayNames';
import { useOwnerName } from './useOwnerName';

interface GroupCardItemProps {
  item: GroupNode;
  /**
   * Greys the name and the arrow and is passed on to the indicator; the badges keep their look.
   */
  isDisabled?: boolean;
  /** The alert levels are still on their way. */
  isLoading?: boolean;
}

export const GroupCardItem = ({ item, isDisabled = false, isLoading = false }: GroupCardItemProps) => {
  // Without a known owner the badge is left out. The part's badge is there only for groups marked
  // is_powertrain, so a plain group may show nothing but the arrow.
  const owner = useOwnerName(item.suborg_uuid);
  // One colour for name and arrow, so that both fade together when the group can't take the asset
  // being moved.
  const color = isDisabled ? Colors.disabledText : Colors.secondary;
  return (
    <VTHStack style={styles.row}>
      <VTHStack style={styles.start}>
        <AssetStatusIndicator asset={item} isDisabled={isDisabled} isLoading={isLoading} />
        <VTText fontSize="h3" numberOfLines={1} ellipsizeMode="middle" color={color} style={styles.name}>
          {item.name}
        </VTText>
      </VTHStack>
      <VTHStack style={styles.end}>
        {item.is_powertrain ? <AssetCardBadgeTextComponent label={partNameOf(item.asset_type)} /> : null}
        {owner ? <AssetCardBadgeTextComponent label={owner} /> : null}
        <VTIcon type="MaterialIcons" name="chevron-right" size={24} color={color} />
      </VTHStack>
    </VTHStack>
  );
};

/**
 * The name's side grows into whatever the end leaves free and its text shrinks, so a long name is
 * cut in the middle and doesn't push the arrow out. minHeight keeps rows without badges from
 * becoming lower than 46.
 */
const styles = StyleSheet.create({
  row: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: 12,
    paddingEnd: 6,
    minHeight: 46,
  },
  start: { flex: 1, alignItems: 'center', gap: 12 },
  name: { flexShrink: 1 },
  // The badges take at most this share of the row; the name gets the rest.
  end: { maxWidth: '55%', paddingStart: 8, alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
});
