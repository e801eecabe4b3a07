/*
 * Draws one log entry as a pressable card: name, time, category and user stay visible, and the
 * description sits in a collapsible below them. The card keeps no open state of its own;
 * isExpanded comes from the parent and a press is only reported through onPress. The collapsible
 * is keyed by the entry's timestamp, so a card that is handed an entry with another time mounts a
 * new one instead of animating the old.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { deepEqual } from '@/core/utils/deep';
import type { ActivityLogRecord } from '../types';

interface HeaderProps {
  resourceName?: string;
  appFeature?: string;
  formattedDateTime?: string;
  userName?: string;
}

/**
 * An empty string becomes '--' just like undefined, because || tests for any falsy value.
 */
const orDash = (text?: string) => text || '--';

/**
 * The text is held to one line. With isNarrow it gets a width limit of 150 instead of shrinking
 * freely, which leaves room for the user name beside it.
 */
const Labelled = ({ label, text, isNarrow }: { label: string; text?: string; isNarrow?: boolean }) => (
  <VTHStack style={styles.labelled}>
    <VTText fontSize="h4" fontWeight="semiBold" disableTrim>{`${label}: `}</VTText>
    <VTText fontSize="h4" numberOfLines={1} style={isNarrow ? styles.narrow : styles.wide}>
      {orDash(text)}
    </VTText>
  </VTHStack>
);

export const DeviceActivityCellHeader = ({ resourceName, appFeature, formattedDateTime, userName }: HeaderProps) => (
  <>
    <VTHStack style={styles.line}>
      <Labelled label="Name" text={resourceName} />
      <VTText fontSize="h5" color={Colors.disabledText} style={styles.time}>
        {orDash(formattedDateTime)}
      </VTText>
    </VTHStack>
    <VTHStack style={styles.line}>
      <Labelled label="Category" text={appFeature} isNarrow />
      <VTText fontSize="h4" numberOfLines={1} ellipsizeMode="middle" style={styles.user}>
        {orDash(userName)}
      </VTText>
    </VTHStack>
  </>
);

/**
 * The label is nested inside the outer text, so the description runs on in the same line and wraps
 * under the label.
 */
export const DeviceActivityCellContent = ({ description }: { description?: string }) => (
  <VTText fontSize="h4" style={styles.description}>
    <VTText fontSize="h4" fontWeight="semiBold" disableTrim>
      {'Description: '}
    </VTText>
    {orDash(description)}
  </VTText>
);

interface ActivityLogsCardProps {
  item: ActivityLogRecord;
  isExpanded: boolean;
  onPress: () => void;
}

/**
 * The comparison decides when a card is drawn again. Entries are compared by content, so an equal
 * copy of an entry causes no redraw, while onPress is compared by identity: a parent that passes a
 * new function on each render loses the benefit of memo.
 */
export const ActivityLogsCard = memo(
  ({ item, isExpanded, onPress }: ActivityLogsCardProps) => (
    <VTCard enableHapticsOnPress onPress={onPress}>
      <VTView style={styles.card}>
        <DeviceActivityCellHeader
          resourceName={item.resource_name}
          appFeature={item.app_feature}
          formattedDateTime={item.formattedDateTime}
          userName={item.username}
        />
        <VTCollapsible key={item.timestamp} isOpen={isExpanded}>
          <DeviceActivityCellContent description={item.message} />
        </VTCollapsible>
      </VTView>
    </VTCard>
  ),
  (before, after) =>
    before.isExpanded === after.isExpanded && before.onPress === after.onPress && deepEqual(before.item, after.item),
);

/**
 * In the first line the name may shrink and the time may not, so a long name is cut off before the
 * time is.
 */
const styles = StyleSheet.create({
  card: { flex: 1, paddingHorizontal: 14, paddingVertical: 10 },
  line: { justifyContent: 'space-between', alignItems: 'center', gap: 12, minHeight: 24 },
  labelled: { flexShrink: 1 },
  wide: { flexShrink: 1 },
  narrow: { maxWidth: 150 },
  time: { flexShrink: 0 },
  user: { flexShrink: 1 },
  description: {
    marginTop: 8,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.borderGrey,
  },
});
