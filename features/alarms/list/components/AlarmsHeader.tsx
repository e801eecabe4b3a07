import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { AppBarRightIconButton } from '@/components/kit/AppBarRightButton/AppBarRightIconButton';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTToggleButton } from '@/components/kit/VTToggleButton/VTToggleButton';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import type { ScreenProps } from '@/core/navigation';
import { AlarmPhase, AlarmType, type AlarmTypeKey } from '@/core/records/alarm';
import { useAppSelector } from '@/core/store';
import { selectAlarmsExport } from '../../selectors';
import { AlarmsScreenTestIDs } from '../../testIds';

interface AlarmsHeaderProps {
  navigation: ScreenProps<'AlarmsScreen'>['navigation'];
  alarmType: AlarmTypeKey;
  phase: AlarmPhase;
  setAlarmPhase: (phase: AlarmPhase) => void;
  exportAlarms: () => void;
  openFilters: () => void;
  isDotBadgeVisible: boolean;
}

const phases = [AlarmPhase.HISTORICAL, AlarmPhase.ACTIVE];

const ExportButton = ({ onPress }: { onPress: () => void }) => {
  const isBusy = useAppSelector(selectAlarmsExport).status === 'PROGRESS';
  return (
    <VTView>
      <AppBarRightIconButton
        source={pictures.export}
        toolTipText="Export"
        enableHaptics
        disabled={isBusy}
        onPress={onPress}
        imageStyleModifier={[styles.image, isBusy && styles.busy]}
        testID={AlarmsScreenTestIDs.BTN_EXPORT}
      />
      {isBusy ? <VTSpinner size={16} color={Colors.background} style={styles.spinner} /> : null}
    </VTView>
  );
};

/** Stays as it is while the list below it loads and changes. */
export const AlarmsHeader = memo((props: AlarmsHeaderProps) => (
  <VTHeader
    isMenu
    navigation={props.navigation}
    navTitle={`${AlarmType[props.alarmType]} Alarms`}
    testID={AlarmsScreenTestIDs.BTN_SIDEBAR_MENU}
  >
    <VTToggleButton
      cycleIndexOnPress
      btnIndices={phases}
      buttonLabels={['Historical Alarms', 'Active Alarms']}
      buttonIconImageSources={[pictures.historic_alarms, pictures.active_alarms]}
      buttonIconImageStyle={styles.phaseIcon}
      selectedIndex={props.phase}
      setSelectedIndex={props.setAlarmPhase}
      containerStyle={styles.phases}
      buttonStyle={styles.phase}
      testID={AlarmsScreenTestIDs.BTN_ALARMS_TOGGLE}
    />
    <ExportButton onPress={props.exportAlarms} />
    <AppBarRightIconButton
      source={pictures.filter}
      toolTipText="Filters"
      enableHaptics
      isDotBadgeVisible={props.isDotBadgeVisible}
      onPress={props.openFilters}
      imageStyleModifier={styles.image}
      testID={AlarmsScreenTestIDs.BTN_FILTER}
    />
  </VTHeader>
));

const styles = StyleSheet.create({
  phases: { height: 32, borderColor: Colors.background, marginEnd: 4 },
  phase: { height: 30, minWidth: 0 },
  phaseIcon: { width: 20, height: 20 },
  image: { tintColor: Colors.secondaryText },
  busy: { tintColor: `${Colors.background}40` },
  spinner: { position: 'absolute', end: 5, bottom: 5 },
});
