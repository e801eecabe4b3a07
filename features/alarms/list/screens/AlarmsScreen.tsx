// The alarms of the organisation: those of its machines or those of its sensors, open or solved.
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SearchableScreenBackHandler } from '@/components/screen-state/SearchableScreenBackHandler';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTView } from '@/components/kit/VTView/VTView';
import type { VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { AlarmPhase, type AlarmTypeKey, alarmTypeKeyOf } from '@/core/records/alarm';
import { useAppSelector, useAppStore } from '@/core/store';
import { ALARMS } from '@/core/identity/rightNames';
import { AccessDenied } from '@/components/access/AccessDenied';
import { CanAccess } from '@/components/access/CanAccess';
import { selectAssetList, transformDeviceGroupToTreeNodes } from '@/features/device/assets/public';
import { WaitForWholeDeviceListLoad } from '@/features/device/assets/views';
import { SeverityCountsRow } from '../../count/SeverityCountsRow';
import { downloadActiveAlarms } from '../../export/downloadActiveAlarms';
import { type AlarmRedirectionHandle, AlarmRedirectionHandler } from '../../redirection/AlarmRedirectionHandler';
import { AlarmRouteParamBasedFilterHandler } from '../../redirection/AlarmRouteParamBasedFilterHandler';
import { resetAlarmsScreenRouteParams } from '../../redirection/resetAlarmsScreenRouteParams';
import { selectAlarmList } from '../../selectors';
import { AlarmListTopControls } from '../components/AlarmListTopControls';
import { AlarmRows } from '../components/AlarmRows';
import { AlarmSearchBar } from '../components/AlarmSearchBar';
import { AlarmsHeader } from '../components/AlarmsHeader';
import { NoAlarms } from '../components/NoAlarms';
import { useListState } from '../useListState';

/**
 * Ends the visit when the organisation changes. A visit that itself brought the new organisation, such as a link, goes
 * on.
 */
const useVisitOfOrganisation = ({ navigation, route }: ScreenProps<'AlarmsScreen'>) => {
  const { slug } = useSlugContext();
  const visit = route.params?.navigateTS;
  const seen = useRef({ slug, visit });
  useEffect(() => {
    const before = seen.current;
    seen.current = { slug, visit };
    if (before.slug === slug || before.visit !== visit) return;
    console.info('Resetting alarm route params on slug change');
    resetAlarmsScreenRouteParams(navigation);
  }, [slug, visit, navigation]);
};

/** The search is closed when another phase or kind of alarm is shown. */
const useSearch = (phase: AlarmPhase, alarmType: AlarmTypeKey) => {
  const [isOpen, setIsOpen] = useState(false);
  const field = useRef<VTTextInputRef>(null);
  const shown = `${phase} ${alarmType}`;
  const [searched, setSearched] = useState(shown);
  if (searched !== shown) {
    setSearched(shown);
    setIsOpen(false);
  }
  return { isSearchBarOpen: isOpen, setIsSearchBarOpen: setIsOpen, searchBarTextInputRef: field };
};

/** What the header's buttons need is read at the press: a change of it doesn't draw the screen again. */
const useHeaderButtons = (
  navigation: ScreenProps<'AlarmsScreen'>['navigation'],
  alarmType: AlarmTypeKey,
  phase: AlarmPhase,
) => {
  const { slug } = useSlugContext();
  const store = useAppStore();
  const exportAlarms = useCallback(() => {
    const ids = selectAlarmList(store.getState()).filteredAlarmList.map(({ alarm_id }) => alarm_id);
    if (phase === AlarmPhase.ACTIVE && slug) downloadActiveAlarms(slug, alarmType, ids, store);
    else navigation.push('ExportHistoricalAlarmsScreen', { alarmType, alarmPhase: phase });
  }, [alarmType, navigation, phase, slug, store]);
  const openFilters = useCallback(() => {
    const nodes = transformDeviceGroupToTreeNodes(selectAssetList(store.getState()));
    navigation.push('AlarmsFilterScreen', { pathFilterTreeNodeData: nodes });
  }, [navigation, store]);
  return { exportAlarms, openFilters };
};

export const AlarmsScreen = (props: ScreenProps<'AlarmsScreen'>) => {
  const { navigation, route } = props;
  const alarmType = alarmTypeKeyOf(route.params?.alarmTypeKey);
  useVisitOfOrganisation(props);
  const hasAlarms = useAppSelector(state => selectAlarmList(state).filteredAlarmList.length > 0);
  const [isAssetListLoaded, setAssetListLoaded] = useState(false);
  const list = useListState(alarmType, isAssetListLoaded);
  const { phase, selection } = list;
  const search = useSearch(phase, alarmType);
  const redirection = useRef<AlarmRedirectionHandle>(null);
  const [onNavigationIconPress] = useState(
    () =>
      (...target: Parameters<AlarmRedirectionHandle['onNavigationIconPress']>) =>
        redirection.current?.onNavigationIconPress(...target),
  );

  const buttons = useHeaderButtons(navigation, alarmType, phase);
  const goBack = () => (selection.alarms.length > 0 ? list.selectAll(false) : navigation.goBack());

  return (
    <VTSafeAreaView>
      <WaitForWholeDeviceListLoad setDeviceListLoaded={setAssetListLoaded} />
      <AlarmRouteParamBasedFilterHandler
        alarmType={alarmType}
        setAlarmPhase={list.setAlarmPhase}
        closeSearch={() => search.setIsSearchBarOpen(false)}
      />
      <AlarmRedirectionHandler ref={redirection} />
      <SearchableScreenBackHandler
        isSearchBarOpen={search.isSearchBarOpen}
        onSearchClearPress={() => search.setIsSearchBarOpen(false)}
        onBackAction={goBack}
      />
      <AlarmsHeader
        navigation={navigation}
        alarmType={alarmType}
        phase={phase}
        setAlarmPhase={list.setAlarmPhase}
        {...buttons}
        isDotBadgeVisible={list.isFiltered}
      />
      <CanAccess action={ALARMS.VIEW} no={<AccessDenied isMobile />}>
        {list.isReady || list.isRefreshing ? (
          <VTView style={styles.body}>
            {phase === AlarmPhase.ACTIVE ? <SeverityCountsRow /> : null}
            <AlarmSearchBar {...search} />
            {hasAlarms ? (
              <>
                <AlarmListTopControls
                  {...search}
                  selection={selection}
                  setIsSelectAllChecked={list.selectAll}
                  listSortOrder={list.sortOrder}
                  setListSortOrder={list.setSortOrder}
                  selectedAlarmPhase={phase}
                />
                <AlarmRows
                  toggleIsSelected={list.toggle}
                  alarmType={alarmType}
                  phase={phase}
                  onNavigationIconPress={onNavigationIconPress}
                  isRefreshing={list.isRefreshing}
                  refresh={list.refresh}
                />
              </>
            ) : (
              <NoAlarms isRefreshing={list.isRefreshing} isFiltered={list.isFiltered} refresh={list.refresh} />
            )}
          </VTView>
        ) : null}
      </CanAccess>
    </VTSafeAreaView>
  );
};

const styles = StyleSheet.create({ body: { flex: 1, paddingTop: 12 } });
