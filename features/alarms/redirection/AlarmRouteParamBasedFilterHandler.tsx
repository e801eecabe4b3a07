// Turns what the alarm list was opened for into its phase and filters, once a visit. Draws nothing.
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import type { ScreenProps } from '@/core/navigation';
import { AlarmPhase, type AlarmTypeKey, defaultAlarmStateFilters } from '@/core/records/alarm';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store';
import { selectAssetList, selectAssetListStatus } from '@/features/device/assets/public';
import { AlarmsListActions } from '../list/actions';
import type { AlarmFilterChange, AlarmFilters } from '../list/filters';
import { selectAlarmList } from '../selectors';
import { resetAlarmsScreenRouteParams } from './resetAlarmsScreenRouteParams';
import { filtersOfVisit } from './visitFilters';

interface AlarmRouteParamBasedFilterHandlerProps {
  alarmType: AlarmTypeKey;
  /** Shows a phase and asks for its alarms. */
  setAlarmPhase: (phase: AlarmPhase) => void;
  closeSearch: () => void;
}

const { alarmListApplyFilter, changeAlarmPhase, modifyAlarmFilter, setRedirectionFeatureName } = AlarmsListActions;

const areClosed = (statuses: readonly string[]) =>
  statuses.length > 0 &&
  statuses.every(status => defaultAlarmStateFilters.historical_alarms.some(one => one === status));

/** Every filter anew: whatever the last visit or the user had chosen would hide alarms of this one. */
const useApplyFilters = () => {
  const dispatch = useAppDispatch();
  return (filters: AlarmFilters, featureName?: string) => {
    for (const change of Object.entries(filters) as AlarmFilterChange[]) dispatch(modifyAlarmFilter(...change));
    dispatch(alarmListApplyFilter());
    // Set again, because the first load of the list has cleared it.
    if (featureName) dispatch(setRedirectionFeatureName(featureName));
  };
};

export const AlarmRouteParamBasedFilterHandler = (props: AlarmRouteParamBasedFilterHandlerProps) => {
  const { alarmType, closeSearch } = props;
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const navigation = useNavigation<ScreenProps<'AlarmsScreen'>['navigation']>();
  const visit = useRoute<ScreenProps<'AlarmsScreen'>['route']>().params ?? {};
  const { navigateTS, otherFeatureRedirection } = visit;
  const setAlarmPhase = useLatestRef(props.setAlarmPhase);
  const applyFilters = useApplyFilters();

  useEffect(() => {
    dispatch(changeAlarmPhase(AlarmPhase.ACTIVE));
  }, [dispatch, navigateTS]);

  useEffect(() => {
    const { featureName, alarmPhase } = otherFeatureRedirection ?? {};
    if (featureName) dispatch(setRedirectionFeatureName(featureName));
    if (alarmPhase) setAlarmPhase.current(alarmPhase);
  }, [dispatch, setAlarmPhase, otherFeatureRedirection]);

  const apply = useLatestRef(() => {
    const state = store.getState();
    // Reads the store itself, not the values that were drawn: a change of the organisation or the kind of alarm may
    // just have emptied the list.
    if (selectAlarmList(state).status !== 'SUCCESS' || selectAssetListStatus(state) !== 'SUCCESS') return;
    const filters = filtersOfVisit(visit, selectAssetList(state));
    if (!filters) return;
    // The open alarms hold none of those that such a link names.
    if (areClosed(filters.statuses)) setAlarmPhase.current(AlarmPhase.HISTORICAL);
    closeSearch();
    applyFilters(filters, otherFeatureRedirection?.featureName);
    resetAlarmsScreenRouteParams(navigation, navigateTS);
  });
  const listStatus = useAppSelector(state => selectAlarmList(state).status);
  const assetStatus = useAppSelector(selectAssetListStatus);
  const { alertKey, deviceOrGroupData, universalLinkingOtherInfo, assetName, assetId, severity } = visit;
  useEffect(
    () => apply.current(),
    [
      apply,
      alarmType,
      listStatus,
      assetStatus,
      navigateTS,
      alertKey,
      deviceOrGroupData,
      universalLinkingOtherInfo,
      assetName,
      assetId,
      severity,
      otherFeatureRedirection,
    ],
  );
  return null;
};
