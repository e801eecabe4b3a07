// The lower part of an open card.
import { StyleSheet } from 'react-native';
import { defaultTooltipButtonSize } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { useByMinute } from '@/components/hooks/useByMinute';
import { useSlugContext } from '@/core/contexts';
import type { AlarmStatus } from '@/core/records/alarm';
import { getShortUnitText } from '@/core/signal/units';
import { useAppSelector } from '@/core/store';
import { findOrgBySlug, selectOrgs, selectSubOrgList } from '@/features/organisation/public';
import { AlarmEventCountBox, AlarmEventCountBoxDivider } from './AlarmEventCountBox';
import { AlarmEventDatesTimeline } from './AlarmEventDatesTimeline';
import { alarmTopCardHeight } from './cardSizes';
import { lastChangeText, siteText } from './texts';
import { usePath } from './usePath';

interface AlarmDetailsProps {
  alarmName: string;
  alarmNameTextLayoutHeight: number;
  alarmStatus: AlarmStatus;
  createdTimeEpoch: number;
  latestTimeEpoch: number;
  occurrenceCount: number | string;
  thresholdValue: number | string;
  triggerValue: number | string;
  unit: string;
  stateModifiedByUserName: string;
  /** Seconds; 0 for an alarm that was never changed. */
  stateModifiedTime: number;
  deviceIds: readonly (number | null)[];
  suborgUUID?: string | null;
}

const PathSiteText = ({ label, value }: { label: string; value: string }) => (
  <VTHStack style={styles.line}>
    <VTText fontSize="h4" fontWeight="semiBold" disableTrim>{`${label}: `}</VTText>
    <VTText fontSize="h4" style={styles.value}>
      {value}
    </VTText>
  </VTHStack>
);

const useSite = (suborgUUID: AlarmDetailsProps['suborgUUID']) => {
  const { slug } = useSlugContext();
  const { subOrgList } = useAppSelector(selectSubOrgList);
  const orgs = useAppSelector(selectOrgs);
  return siteText(suborgUUID, subOrgList, slug && findOrgBySlug(orgs, slug)?.name);
};

export const AlarmDetails = (props: AlarmDetailsProps) => {
  const { alarmNameTextLayoutHeight: nameHeight } = props;
  const path = usePath(props.deviceIds);
  const site = useSite(props.suborgUUID);
  const lastChange = useByMinute(() =>
    lastChangeText(props.alarmStatus, props.stateModifiedByUserName, props.stateModifiedTime),
  );
  return (
    <VTView>
      <VTText
        numberOfLines={2}
        ellipsizeMode="middle"
        fontWeight="medium"
        // Moved up to cover the one-line name of the closed card.
        style={[styles.name, { marginTop: -(alarmTopCardHeight + nameHeight) / 2, maxHeight: nameHeight * 2 }]}
      >
        {props.alarmName}
      </VTText>
      <VTHStack style={styles.figures}>
        <AlarmEventDatesTimeline createdTimeEpoch={props.createdTimeEpoch} latestTimeEpoch={props.latestTimeEpoch} />
        <VTHStack style={styles.boxes}>
          <AlarmEventCountBox title="Occurred" value={props.occurrenceCount} />
          <AlarmEventCountBoxDivider />
          <AlarmEventCountBox title="Threshold" value={props.thresholdValue} />
          <AlarmEventCountBoxDivider />
          <AlarmEventCountBox title="Trigger" value={props.triggerValue} />
          <AlarmEventCountBoxDivider />
          <AlarmEventCountBox title="Unit" value={getShortUnitText(props.unit)} />
        </VTHStack>
      </VTHStack>
      <VTText fontSize="h4" style={styles.line}>
        {lastChange}
      </VTText>
      <PathSiteText label="Path" value={path} />
      <PathSiteText label="Site" value={site} />
      <VTView style={styles.end} />
    </VTView>
  );
};

const styles = StyleSheet.create({
  name: {
    // Leaves room for the status at the left and the menu at the right.
    marginStart: 71,
    marginEnd: 15 + defaultTooltipButtonSize,
    marginBottom: 4,
  },
  figures: { alignItems: 'center' },
  boxes: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly', marginEnd: 8 },
  line: { marginHorizontal: 8, marginBottom: 2 },
  value: { maxWidth: '85%' },
  end: { height: 4 },
});
