// What a row of the tree tells of its sensors. A long press on a badge says more.
import { memo, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTRichTooltip } from '@/components/kit/VTRichTooltip/VTRichTooltip';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useByMinute } from '@/components/hooks/useByMinute';
import { Colors } from '@/components/theme/Colors';
import { lastContactText } from '@/core/records/lastContact';
import { timeDifference } from '@/core/utils/durations';
import { AssetCardBadgeTextComponent } from '@/features/device/asset-status/views';
import type { SensorFacts } from './sensorFacts';
import { useTreeContext } from './treeContext';
import type { PowertrainTreeNode } from './treeData';

const PTTooltipRowItem = ({ label, value }: { label: string; value: number | string }) => (
  <VTHStack style={styles.tooltipRow}>
    <VTText color={Colors.secondaryText}>{label}</VTText>
    <VTText color={Colors.secondaryText}>{value}</VTText>
  </VTHStack>
);

/**
 * The four lines can add up to less than the total on the badge: sensors in another state, or
 * missing from the device list, count only in the total.
 */
const ProvCountTooltipContent = ({ facts }: { facts: SensorFacts }) => (
  <VTView style={styles.tooltip}>
    <VTText fontWeight="semiBold" color={Colors.secondaryText}>
      Sensor status count
    </VTText>
    <PTTooltipRowItem label="Provisioned" value={facts.total_provisioned_count} />
    <PTTooltipRowItem label="De-Provisioned" value={facts.total_deprovisioned_count} />
    <PTTooltipRowItem label="Never-Provisioned" value={facts.total_never_provisioned_count} />
    <PTTooltipRowItem label="Provisioning Failed" value={facts.total_prov_failed_count} />
  </VTView>
);

/**
 * Takes seconds, while Date.now() gives milliseconds. A missing time and a zero both show as
 * dashes.
 */
const ageOf = (seconds?: number) => (seconds ? timeDifference(Date.now(), seconds * 1000) : '--');

/**
 * Relies on the ascending order made by sensorFacts: from [20, 300] the oldest is 20 and the
 * newest 300. A single time fills both lines, and an empty list gives undefined twice, so both
 * show dashes.
 */
const ConnectionTimeTooltipContent = ({ times }: { times: readonly number[] }) => (
  <VTView style={styles.tooltip}>
    <PTTooltipRowItem label="Oldest connected" value={ageOf(times[0])} />
    <PTTooltipRowItem label="Newest connected" value={ageOf(times.at(-1))} />
  </VTView>
);

/**
 * The key also serves as the React key, so a row may hold each kind only once. Without a tooltip,
 * holding the badge opens nothing.
 */
interface Badge {
  badgeKey: 'suborg' | 'total_provisioned_count' | 'last_connected_ts';
  text: string;
  tooltip?: ReactElement;
}

/**
 * The order of the pushes is the order on screen: owner, count, last contact. Without facts the
 * owner is the only badge possible.
 */
const badgesOf = (node: PowertrainTreeNode, level: number, lastContact: string, facts?: SensorFacts): Badge[] => {
  const badges: Badge[] = [];
  // The nodes further down carry their owner's name as well, but only the top row shows it, so
  // that it isn't repeated all the way down.
  if (level === 0 && node.suborg_name) badges.push({ badgeKey: 'suborg', text: node.suborg_name });
  if (!facts) return badges;
  // Provisioned sensors out of all, such as 3/8.
  badges.push({
    badgeKey: 'total_provisioned_count',
    text: `${facts.total_provisioned_count}/${facts.total_device_count}`,
    tooltip: <ProvCountTooltipContent facts={facts} />,
  });
  // The text comes from the group's own last contact, the tooltip from the times of its
  // provisioned sensors. The two can differ: if none of those sensors has a time, the badge still
  // shows the group's text and the tooltip shows dashes.
  if (facts.total_provisioned_count > 0 && lastContact)
    badges.push({
      badgeKey: 'last_connected_ts',
      text: lastContact,
      tooltip: <ConnectionTimeTooltipContent times={facts.last_connected_ts_ascending} />,
    });
  return badges;
};

interface TreeNodeBadgesProps {
  node: PowertrainTreeNode;
  level: number;
  /** A tap on a badge counts as a tap on the row. Only holding it opens its explanation. */
  onPress: () => void;
}

/**
 * The memo holds back drawings caused by the parent only. A new context value still gets through,
 * which is how the badges learn of new sensor counts.
 */
export const PTTreeNodeBadges = memo(({ node, level, onPress }: TreeNodeBadgesProps) => {
  const { factsOf } = useTreeContext();
  // Called for every node, even one that ends up without badges: hooks must run in the same order
  // at each drawing, so this has to stay above the early return.
  const lastContact = useByMinute(() => lastContactText(node.last_connected_ts));
  // Groups with something below them don't count their sensors: the rows below do.
  const badges = badgesOf(node, level, lastContact, node.children ? undefined : factsOf(node));
  // Returns nothing at all, so that a row without badges doesn't keep the margin of an empty
  // stack.
  if (badges.length === 0) return null;
  return (
    <VTHStack style={styles.badges}>
      {badges.map(({ badgeKey, text, tooltip }, place) => (
        <VTHStack key={badgeKey} style={styles.badge}>
          {place > 0 ? <VTView style={styles.dot} /> : null}
          <VTRichTooltip disabled={!tooltip} content={tooltip ?? <VTView />} onPress={onPress}>
            <AssetCardBadgeTextComponent label={text} numberOfLines={2} />
          </VTRichTooltip>
        </VTHStack>
      ))}
    </VTHStack>
  );
});

const styles = StyleSheet.create({
  badges: { flexWrap: 'wrap', marginTop: 4 },
  badge: { alignItems: 'center' },
  dot: { width: 3, height: 3, borderRadius: 1.5, marginHorizontal: 5, backgroundColor: Colors.disabledText },
  tooltip: { padding: 12 },
  tooltipRow: { justifyContent: 'space-between', gap: 10, marginTop: 4 },
});
