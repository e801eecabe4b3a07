// The choice of sensors: what "Next" starts, and what "back" puts back.
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { type RootState, useAppDispatch } from '@/core/store';
import { VAMasterControllerActions as Controller } from '../controller/actions';
import { VADeviceDatapointsActions } from '../requests/deviceDatapoints';
import { getVAQSettingsState, getVASensorListState, getVASourceState } from '../selectors';
import type { VASensorListDevice, VASensorListEntry } from '../types';
import { kindOf } from '../vaSource';
import { VASensorListActions as Sensors } from './actions';

export const isSelectionComplete = (state: RootState): boolean =>
  getVASensorListState(state).selectedSensors.length > 0 &&
  (kindOf(getVASourceState(state)).choice !== 'datapoint' ||
    getVAQSettingsState(state).selectedSensorDatapoint !== null);

/** Reads the store only when something is pressed. Listening to it would draw the screen again at each tick. */
export const useSensorSelection = (
  navigation: ScreenProps<'VASelectSensorScreen'>['navigation'],
  isChange: boolean,
) => {
  const dispatch = useAppDispatch();
  const { slug = '' } = useSlugContext();
  const store = useStore<RootState>();
  const kindNow = () => kindOf(getVASourceState(store.getState()));
  const selectionNow = () => ({
    selectedSensors: getVASensorListState(store.getState()).selectedSensors,
    selectedSensorDatapoint: getVAQSettingsState(store.getState()).selectedSensorDatapoint,
  });
  const [before] = useState(selectionNow);

  const fetchDatapoints = (deviceID: number) =>
    dispatch(VADeviceDatapointsActions.fetchVADeviceDatapoints(slug, deviceID, true));

  const toggleDevice = ({ deviceID, sensorList }: VASensorListDevice, isSelected: boolean) => {
    if (kindNow().choice === 'sensors') {
      dispatch(Sensors.toggleMultiSensorsSelect(deviceID, sensorList, isSelected));
      return;
    }
    dispatch(Sensors.toggleSingleSensorsSelect(deviceID, sensorList, true));
    if (kindNow().choice !== 'datapoint') return;
    dispatch(Controller.modifyVASetting('selectedSensorDatapoint', null));
    fetchDatapoints(deviceID);
  };

  const toggleSensor = ({ deviceID }: VASensorListDevice, isSelected: boolean, sensor: VASensorListEntry) =>
    dispatch(Sensors.toggleMultiSensorsSelect(deviceID, [sensor], isSelected));

  const goNext = () => {
    dispatch(Controller.modifyVASetting('selectedSensors', selectionNow().selectedSensors, true));
    dispatch(Controller.applyVASettings());
    const { screen } = kindNow();
    // Leaves no selection screen behind the charts, so that "back" always leaves the analysis.
    if (isChange) navigation.navigate(screen, undefined, { pop: true });
    else navigation.replace(screen);
  };

  const revertSelection = () => {
    console.info('Reverting selected sensors');
    const [first] = before.selectedSensors;
    dispatch(Sensors.clearSelectedSensor());
    if (kindNow().choice === 'sensors') {
      for (const sensor of before.selectedSensors)
        dispatch(Sensors.toggleMultiSensorsSelect(sensor.deviceID, [sensor], true));
      return;
    }
    // In one action, because each choice for a single device replaces the one before.
    if (first) dispatch(Sensors.toggleSingleSensorsSelect(first.deviceID, before.selectedSensors, true));
    dispatch(Controller.modifyVASetting('selectedSensorDatapoint', before.selectedSensorDatapoint));
    // The list still holds the datapoints of the device that the user looked at last.
    if (first && kindNow().choice === 'datapoint') fetchDatapoints(first.deviceID);
  };

  // Going back, by the arrow, the back key or a swipe, reverts the selection. "Next" and the end of the analysis don't.
  const latestRevert = useLatestRef(revertSelection);
  useEffect(() => {
    if (!isChange) return;
    return navigation.addListener('beforeRemove', ({ data }) => {
      if (data.action.type === 'GO_BACK' || data.action.type === 'POP') latestRevert.current();
    });
  }, [isChange, navigation, latestRevert]);

  const leave = () => {
    if (!isChange) dispatch(Controller.resetVAMasterController());
    navigation.goBack();
  };

  return {
    toggleDevice,
    toggleSensor,
    clear: () => dispatch(Sensors.clearSelectedSensor()),
    goNext,
    leave,
  };
};
