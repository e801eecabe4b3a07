// The open alarms of the selected powertrain, taken from the alarms of the whole organisation.
import { useCallback, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTNoRecordsWithImageAndButton } from '@/components/screen-state/VTNoRecordsWithImageAndButton';
import { usePull } from '@/components/hooks/usePull';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTPadder } from '@/components/kit/VTPadder/VTPadder';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { commonStyles } from '@/components/theme/commonStyles';
import type { OpensScreens } from '@/core/navigation';
import { AlarmPhase, type AlarmRecord } from '@/core/records/alarm';
import { useAppSelector } from '@/core/store';
import { selectAlarmList } from '@/features/alarms/public';
import {
  AlarmCard,
  type AlarmRedirectionHandle,
  AlarmRedirectionHandler,
  useFetchAlarmList,
} from '@/features/alarms/views';
import { useSelectedDeviceIds, useSelectedPowertrain } from '../selection/useSelectedPowertrain';
import { PowertrainsScreenTestIDs } from '../testIds';
import { openAlarmsOf } from './alarmRows';

/** Always the open alarms of machines, even if the alarms' own screen shows another phase of the same list. */
const useOpenAlarms = () => {
  // The phase is fixed to ACTIVE here, whatever the alarms' own screen has chosen.
  const { refresh } = useFetchAlarmList({ alarmType: 'ASSET', phase: AlarmPhase.ACTIVE, preventModalProgress: true });
  const list = useAppSelector(selectAlarmList);
  const { alarmList, alarmType, isUserSuperAdmin } = list;
  const deviceIds = useSelectedDeviceIds();
  // The list in the store is shared, so while it holds alarms of another type there are no rows
  // instead of wrong ones. The memo works because useSelectedDeviceIds returns the same array as
  // long as the selection stays; a new array in each render would filter the whole organisation's
  // alarms again.
  const rows = useMemo(
    () => (alarmType === 'ASSET' ? openAlarmsOf(alarmList, deviceIds, isUserSuperAdmin) : []),
    [alarmType, alarmList, deviceIds, isUserSuperAdmin],
  );
  // The status is that of the open alarms alone, so the loading of another phase isn't shown as
  // loading here.
  return { rows, status: list.phases.active_alarms, refresh };
};

export const AlarmFragment = ({ navigation }: { navigation: OpensScreens }) => {
  const { rows, status, refresh } = useOpenAlarms();
  // Whatever is neither success nor error counts as loading, including the time before the first
  // request. Otherwise the user would briefly read that there are no alarms.
  const isRefreshing = status !== 'SUCCESS' && status !== 'ERROR';
  const { isPulled, pull } = usePull(isRefreshing, refresh);
  const powertrain = useSelectedPowertrain();
  const redirection = useRef<AlarmRedirectionHandle>(null);
  // The ref is read at the press, not when the callback is made, so the empty dependency list is
  // right and the cards keep getting the same function. AlarmRedirectionHandler is drawn outside
  // the choice between list and placeholder, so the ref stays filled when the rows come and go.
  const followAlarm = useCallback<AlarmRedirectionHandle['onNavigationIconPress']>(
    (...alarm) => redirection.current?.onNavigationIconPress(...alarm),
    [],
  );
  // The time makes the parameters differ with each press, even if the same powertrain is opened
  // twice in a row.
  const openAlarmsScreen = () =>
    navigation.navigate('AlarmsStack', {
      screen: 'AlarmsScreen',
      params: { navigateTS: Date.now(), deviceOrGroupData: powertrain, alarmTypeKey: 'ASSET' },
      pop: true,
    });

  // Shown only when there are no rows: a spinner while loading, then a message that tells a
  // failure from an empty result, with a button to try again. Rows that are already there stay
  // visible during a reload and after an error.
  const noAlarms = isRefreshing ? (
    <VTSpinner style={styles.spinner} />
  ) : (
    <VTNoRecordsWithImageAndButton
      imageSource={pictures.noAlarmsWithFilter}
      customMessage={
        status === 'ERROR' ? 'The alarms could not be loaded.' : 'No alarms to display for this powertrain'
      }
      buttonText="Refresh"
      onPress={refresh}
    />
  );
  return (
    <VTView style={styles.view}>
      <AlarmRedirectionHandler ref={redirection} />
      {rows.length === 0 ? (
        noAlarms
      ) : (
        <VTFlashList<AlarmRecord>
          data={rows}
          keptPlaces={{ choice: [powertrain?.id, isPulled], isOrdered: true }}
          keyExtractor={({ alarm_id }) => String(alarm_id)}
          renderItem={({ item }) => (
            <AlarmCard
              alarm={item}
              isSelected={false}
              alarmType="ASSET"
              selectedAlarmPhase={AlarmPhase.ACTIVE}
              onNavigationIconPress={followAlarm}
              isPTAlarmList
            />
          )}
          ListHeaderComponent={<VTPadder padding={2} />}
          ListFooterComponent={<VTPadder padding={50} />}
          refreshControl={<VTRefreshControl refreshing={isRefreshing} onRefresh={pull} />}
        />
      )}
      <VTView style={[styles.bottom, commonStyles.shadowStyle]}>
        <VTButton onPress={openAlarmsScreen} testID={PowertrainsScreenTestIDs.BTN_ALARMS_SCREEN}>
          Open In Alarms Screen
        </VTButton>
      </VTView>
    </VTView>
  );
};

/**
 * The bar with the button is placed absolutely and covers the lower end of the list. The footer
 * padding of 50 in the list makes up for it, so that the last card can be scrolled out from under
 * the bar; a higher bar needs more padding there.
 */
const styles = StyleSheet.create({
  view: { flex: 1 },
  spinner: { marginTop: 40 },
  bottom: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: 'center',
    paddingVertical: 8,
    backgroundColor: Colors.background,
  },
});
