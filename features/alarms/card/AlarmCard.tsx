// One alarm as a row of a list. A tap opens it, a long press selects it.
import { memo, useCallback, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTMenu } from '@/components/component';
import { VTCard, VTHStack, VTText, VTTooltipButton, VTView } from '@/components/core';
import { useLatestRef } from '@/components/hooks';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { VANavigationSource } from '@/core/config/enums';
import {
  type AlarmPhase,
  type AlarmRecord,
  type AlarmTypeKey,
  displayableAlarmStatusAbbreviationMap,
  systemUserName,
} from '@/core/records/alarm';
import { camelCaseToTitleCase, convertToUpperCaseAndReplace } from '@/core/utils/text';
import type { OnNavigationIconPress } from '../redirection/AlarmRedirectionHandler';
import { AlarmCardTestIDs } from '../testIds';
import { AlarmDetails } from './AlarmDetails';
import { AlarmActionStatus, SelectedOverlay, SeverityIndicatorLeftBorder } from './CardParts';
import { alarmTopCardHeight } from './cardSizes';
import { useCardHeight } from './useCardHeight';
import { useCardMenu } from './useCardMenu';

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
const present = <T,>(entries: readonly (T | null)[]): T[] => entries.filter((entry): entry is T => Boolean(entry));

const sourceOf = (type: string, isPTAlarmList?: boolean) => {
  if (!isPTAlarmList) return undefined;
  return type === 'sensorDashboard' || type === 'sensorData' ? 'powertrain_screen' : VANavigationSource.POWERTRAIN;
};

const useRedirect = ({ alarm, alarmType, onNavigationIconPress, isPTAlarmList }: AlarmCardProps) => {
  const { device_ids, event_ids, latest, redirect_url, redirect_url_type: type = 'vibrationAnalysis' } = alarm;
  const open = () =>
    onNavigationIconPress?.(
      present(device_ids),
      present(event_ids),
      latest,
      type,
      redirect_url,
      alarmType,
      sourceOf(type, isPTAlarmList),
    );
  return { title: camelCaseToTitleCase(type), open };
};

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

/** The three dots, or the one way out of an alarm among the powertrains. */
const WaysOut = (props: AlarmCardProps) => {
  const { alarm, isPTAlarmList } = props;
  const redirect = useRedirect(props);
  const hasDevice = alarm.device_ids.some(Boolean);
  const menu = useCardMenu(alarm, props.selectedAlarmPhase, hasDevice ? redirect : undefined);
  if (isPTAlarmList)
    return (
      <VTTooltipButton
        tooltip={redirect.title}
        size={22}
        imageButtonProps={{ imageSource: pictures.vibration_analysis_large }}
        onPress={redirect.open}
        viewStyle={styles.redirect}
      />
    );
  return (
    <VTMenu
      visible={menu.isOpen}
      onDismiss={menu.close}
      showMenu={menu.open}
      items={menu.items}
      testID={`${AlarmCardTestIDs.ALARM_CARD}/${alarm.name || '--'}/MENU`}
    />
  );
};

const Card = (props: AlarmCardProps) => {
  const { alarm, isSelected, isPTAlarmList } = props;
  const { alarm_id: id, status } = alarm;
  const name = alarm.name || '--';
  const [expandedId, setExpandedId] = useState<number>();
  const isExpanded = expandedId === id;
  const { height, measure } = useCardHeight(id, isExpanded);
  const [nameHeight, setNameHeight] = useState(unmeasuredNameHeight);

  // One handler for good: of a double tap only the first half counts.
  const latestId = useLatestRef(id);
  const toggleAlarmCardExpand = useCallback(
    () => setExpandedId(open => (open === latestId.current ? undefined : latestId.current)),
    [latestId],
  );
  const toggleAlarmSelect = () => {
    if (isSelected) VTHapticFeedback.soft();
    else VTHapticFeedback.light();
    props.toggleIsSelected?.(id);
  };
  const onAlarmDetailViewLayoutEvent = ({ nativeEvent }: LayoutChangeEvent) => measure(nativeEvent.layout.height);
  const onAlarmNameTextLayoutEvent = ({ nativeEvent }: LayoutChangeEvent) => setNameHeight(nativeEvent.layout.height);

  return (
    <VTCard
      onPress={toggleAlarmCardExpand}
      onLongPress={isPTAlarmList ? undefined : toggleAlarmSelect}
      enableHapticsOnPress
      testID={`${AlarmCardTestIDs.ALARM_CARD}/${convertToUpperCaseAndReplace(name)}`}
    >
      <SeverityIndicatorLeftBorder severityType={alarm.severity} />
      <Animated.View style={[styles.uncovered, { height }]}>
        <VTHStack style={styles.top}>
          <VTHStack style={styles.title}>
            <AlarmActionStatus status={displayableAlarmStatusAbbreviationMap[status] ?? status} />
            <VTText
              numberOfLines={1}
              ellipsizeMode="middle"
              fontWeight="medium"
              onLayout={onAlarmNameTextLayoutEvent}
              style={[styles.name, isExpanded && styles.invisible]}
            >
              {name}
            </VTText>
          </VTHStack>
          <WaysOut {...props} />
        </VTHStack>
        <VTView onLayout={onAlarmDetailViewLayoutEvent} style={styles.details}>
          {isExpanded ? <Details alarm={alarm} nameHeight={nameHeight} /> : null}
        </VTView>
      </Animated.View>
      {isSelected ? <SelectedOverlay /> : null}
    </VTCard>
  );
};

export const AlarmCard = memo(Card);

const styles = StyleSheet.create({
  uncovered: { flex: 1, overflow: 'hidden' },
  top: { height: alarmTopCardHeight, alignItems: 'center', justifyContent: 'space-between', paddingStart: 8 },
  title: { flexShrink: 1, alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
  invisible: { opacity: 0 },
  details: { flexShrink: 0 },
  redirect: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
