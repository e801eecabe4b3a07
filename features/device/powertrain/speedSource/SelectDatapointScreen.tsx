import { useEffect, useMemo } from 'react';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useProgressWhile } from '@/components/hooks/useProgressWhile';
import { FETCHING_DATAPOINTS } from '@/core/feedback/progress';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectDatapoints } from '@/features/device/records/public';
import { PowertrainActions } from '../form/actions';
import { selectPowertrainForm } from '../selectors';
import { PowertrainTestIDs } from '../testIds';
import { datapointOptions } from './options';
import { PickerScreen } from './PickerScreen';

export const SelectDatapointScreen = (screen: ScreenProps<'SelectDatapointScreen'>) => {
  const { navigation } = screen;
  useLeaveWithOrganisation(screen);
  const dispatch = useAppDispatch();
  const datapoints = useAppSelector(selectDatapoints);
  const chosen = useAppSelector(state => selectPowertrainForm(state).cpmGlobalDpid.value);
  const options = useMemo(() => datapointOptions(datapoints), [datapoints]);
  const goBack = useLatestRef(() => navigation.goBack());
  const { status } = datapoints;

  useProgressWhile(status === 'PROGRESS', FETCHING_DATAPOINTS);
  useEffect(() => {
    // Leaves the screen when there is nothing to choose: no sensor was chosen, or its datapoints could not be loaded.
    if (status !== 'PROGRESS' && status !== 'SUCCESS') goBack.current();
  }, [status, goBack]);

  const choose = (dpid: number) => {
    dispatch(PowertrainActions.updateCPMGlobalDPID(dpid));
    navigation.goBack();
  };
  return (
    <PickerScreen
      title="Select Datapoint"
      options={status === 'SUCCESS' ? options : []}
      chosen={chosen}
      onChoose={choose}
      onBack={() => navigation.goBack()}
      testID={PowertrainTestIDs.SELECT_DATAPOINT}
    />
  );
};
