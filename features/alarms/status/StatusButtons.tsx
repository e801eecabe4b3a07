// Buttons that fan out beside the select-all box while alarms are selected.
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { VTView } from '@/components/kit/VTView/VTView';
import { useIsSuperAdmin } from '@/components/hooks/useIsSuperAdmin';
import { hasAnimationThread } from '@/components/theme/animation';
import type { AlarmStatus } from '@/core/records/alarm';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';
import { AlarmListTopControlTestIDs } from '../testIds';
import { AlarmStatusMarkButton, displayableAlarmStatusMark } from './AlarmStatusMarkButton';

interface StatusButtonsProps {
  isVisible: boolean;
  /** The status that all selected alarms share. */
  commonStatus?: AlarmStatus;
  onStatusMarkPress: (status: AlarmStatus) => void;
}

const distance = 42;
const firstPlace = 14;
const fanOutMs = 250;

/** Made when something is selected for the first time: the list doesn't wait for them. */
export const StatusButtons = (props: StatusButtonsProps) => {
  const [isMade, setIsMade] = useState(props.isVisible);
  if (props.isVisible && !isMade) setIsMade(true);
  return isMade ? <FannedButtons {...props} /> : null;
};

const FannedButtons = ({ isVisible, commonStatus, onStatusMarkPress }: StatusButtonsProps) => {
  const offered = useIsSuperAdmin() ? (['NEW', ...displayableAlarmStatusMark] as const) : displayableAlarmStatusMark;
  const [openness] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fanOut = Animated.timing(openness, {
      toValue: isVisible ? 1 : 0,
      duration: fanOutMs,
      useNativeDriver: hasAnimationThread,
    });
    fanOut.start();
    return () => fanOut.stop();
  }, [openness, isVisible]);

  return (
    <VTView pointerEvents={isVisible ? 'auto' : 'none'} aria-hidden={!isVisible} style={styles.row}>
      {offered.map((status, place) => {
        const translateX = openness.interpolate({
          inputRange: [0, 1],
          outputRange: [-5, distance * place + firstPlace],
        });
        return (
          <Animated.View key={status} style={[styles.button, { opacity: openness, transform: [{ translateX }] }]}>
            <AlarmStatusMarkButton
              status={status}
              greyedOut={status === commonStatus && status !== 'NEW'}
              onPress={onStatusMarkPress}
              testID={`${AlarmListTopControlTestIDs.BTN_ALARM_STATUS_MARK}/${convertToUpperCaseAndReplace(status)}`}
            />
          </Animated.View>
        );
      })}
    </VTView>
  );
};

const styles = StyleSheet.create({
  row: { width: distance * (displayableAlarmStatusMark.length + 1) + firstPlace, height: 44 },
  button: { position: 'absolute', top: 8, start: 0 },
});
