// One alarm as a row of a list. A tap opens it, a long press selects it.
import { memo, useCallback, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { useOpenRow } from '@/components/kit/VTFlashList/openRows';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTHapticFeedback } from '@/components/theme/haptics';
import {
  type AlarmPhase,
  type AlarmRecord,
  type AlarmTypeKey,
  displayableAlarmStatusAbbreviationMap,
  systemUserName,
} from '@/core/records/alarm';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import type { OnNavigationIconPress } from '../redirection/AlarmRedirectionHandler';
import { AlarmCardTestIDs } from '../testIds';
import { AlarmDetails } from './AlarmDetails';
import { AlarmActionStatus, SelectedOverlay, SeverityIndicatorLeftBorder } from './CardParts';
import { alarmTopCardHeight, initialMinAlarmDetailHeightOnExpand } from './cardSizes';
import { useCardHeight } from './useCardHeight';
import { redirectOf } from './redirectOf';
import { CardMenu } from './CardMenu';

export interface AlarmCardProps {
  alarm: AlarmRecord;
  isSelected: boolean;
  toggleIsSelected?: (alarmId: number) => void;
  alarmType: AlarmTypeKey;
  onNavigationIconPress?: OnNavigationIconPress;
  selectedAlarmPhase: AlarmPhase;
  /** Among the powertrains an alarm isn't selected, and one icon stands for the menu. */
  isPTAlarmList?: boolean;
}

const unmeasuredNameHeight = 22;
const Details = ({ alarm, nameHeight }: { alarm: AlarmRecord; nameHeight: number }) => (
  <AlarmDetails
    alarmName={alarm.name || '--'}
    alarmNameTextLayoutHeight={nameHeight}
    alarmStatus={alarm.status}
    createdTimeEpoch={alarm.created}
    latestTimeEpoch={alarm.latest}
    occurrenceCount={alarm.occurrence_count ?? '--'}
    thresholdValue={alarm.threshold_value ?? '--'}
    triggerValue={alarm.trigger_value ?? '--'}
    unit={alarm.unit || '--'}
    stateModifiedByUserName={alarm.state_modified_by_user_name ?? systemUserName}
    stateModifiedTime={alarm.state_modified_on ?? 0}
    deviceIds={alarm.device_ids}
    suborgUUID={alarm.suborg_uuid}
  />
);

/** Alarms of powertrains have this one button instead of a menu. */
const RedirectIcon = (props: AlarmCardProps) => {
  const redirect = redirectOf(props);
  return (
    <VTTooltipButton
      tooltip={redirect.title}
      size={22}
      imageButtonProps={{ imageSource: pictures.vibration_analysis_large }}
      onPress={redirect.open}
      viewStyle={styles.redirect}
    />
  );
};

const TopRow = ({ isExpanded, onNameLayout, ...props }: AlarmCardProps & TopRowProps) => {
  const { alarm } = props;
  return (
    <VTHStack style={[styles.top, isExpanded === undefined && styles.alone]}>
      <AlarmActionStatus status={displayableAlarmStatusAbbreviationMap[alarm.status] ?? alarm.status} />
      <VTText
        numberOfLines={1}
        ellipsizeMode="middle"
        fontWeight="medium"
        onLayout={onNameLayout}
        style={isExpanded ? styles.hiddenName : styles.name}
      >
        {alarm.name || '--'}
      </VTText>
      {props.isPTAlarmList ? <RedirectIcon {...props} /> : <CardMenu {...props} />}
    </VTHStack>
  );
};

interface TopRowProps {
  isExpanded?: boolean;
  onNameLayout?: (event: LayoutChangeEvent) => void;
}

interface OpenCardProps extends AlarmCardProps {
  isExpanded: boolean;
  /** The greatest height that this card's details have had: the card opens to it before the details are measured. */
  largestDetails: number;
  noteDetails: (height: number) => void;
  onFolded: () => void;
}

/** A card with its details, until these have folded away again. */
const OpenCard = ({ isExpanded, largestDetails, noteDetails, onFolded, ...props }: OpenCardProps) => {
  useOpenRow(String(props.alarm.alarm_id), isExpanded);
  const { height, measure } = useCardHeight(isExpanded, largestDetails, onFolded);
  const [nameHeight, setNameHeight] = useState(unmeasuredNameHeight);
  const onAlarmDetailViewLayoutEvent = ({ nativeEvent }: LayoutChangeEvent) => {
    measure(nativeEvent.layout.height);
    noteDetails(nativeEvent.layout.height);
  };
  const onAlarmNameTextLayoutEvent = ({ nativeEvent }: LayoutChangeEvent) => setNameHeight(nativeEvent.layout.height);
  return (
    <Animated.View style={[styles.uncovered, { height }]}>
      <TopRow {...props} isExpanded={isExpanded} onNameLayout={onAlarmNameTextLayoutEvent} />
      <VTView onLayout={onAlarmDetailViewLayoutEvent} style={styles.details}>
        {isExpanded ? <Details alarm={props.alarm} nameHeight={nameHeight} /> : null}
      </VTView>
    </Animated.View>
  );
};

/** The list reuses its rows, so each row remembers for which alarm its card was opened. */
const useOpening = (alarmId: number) => {
  const [opened, setOpened] = useState<{ alarmId: number; isExpanded: boolean }>();
  const [largestDetails, setLargestDetails] = useState(initialMinAlarmDetailHeightOnExpand);
  const noteDetails = useCallback((height: number) => setLargestDetails(before => Math.max(before, height)), []);
  // It changes only with the alarm: with a new one, the second half of a double tap would count as another tap.
  const toggle = useCallback(
    () => setOpened(before => ({ alarmId, isExpanded: before?.alarmId !== alarmId || !before.isExpanded })),
    [alarmId],
  );
  const onFolded = useCallback(() => setOpened(before => (before?.isExpanded ? before : undefined)), []);
  return { opened: opened?.alarmId === alarmId ? opened : undefined, largestDetails, noteDetails, toggle, onFolded };
};

const Card = (props: AlarmCardProps) => {
  const { alarm, isSelected, isPTAlarmList } = props;
  const { opened, toggle: toggleAlarmCardExpand, ...opening } = useOpening(alarm.alarm_id);
  const toggleAlarmSelect = () => {
    if (isSelected) VTHapticFeedback.soft();
    else VTHapticFeedback.light();
    props.toggleIsSelected?.(alarm.alarm_id);
  };
  return (
    <VTCard
      onPress={toggleAlarmCardExpand}
      onLongPress={isPTAlarmList ? undefined : toggleAlarmSelect}
      enableHapticsOnPress
      testID={`${AlarmCardTestIDs.ALARM_CARD}/${convertToUpperCaseAndReplace(alarm.name || '--')}`}
    >
      <SeverityIndicatorLeftBorder severityType={alarm.severity} />
      {opened ? (
        <OpenCard key={alarm.alarm_id} {...props} isExpanded={opened.isExpanded} {...opening} />
      ) : (
        <TopRow {...props} />
      )}
      {isSelected ? <SelectedOverlay /> : null}
    </VTCard>
  );
};

export const AlarmCard = memo(Card);

const styles = StyleSheet.create({
  uncovered: { flex: 1, overflow: 'hidden' },
  top: { height: alarmTopCardHeight, alignItems: 'center', gap: 8, paddingStart: 8 },
  alone: { flex: 1 },
  name: { flex: 1 },
  hiddenName: { flex: 1, opacity: 0 },
  details: { flexShrink: 0 },
  redirect: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
