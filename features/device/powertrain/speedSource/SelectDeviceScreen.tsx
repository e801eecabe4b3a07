import { useMemo } from 'react';
import { useLeaveWithOrganisation } from '@/components/hooks/useLeaveWithOrganisation';
import { useSlugContext } from '@/core/contexts';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectCachedDevices } from '@/features/device/assets/public';
import { datapointActions } from '@/features/device/records/public';
import { PowertrainActions } from '../form/actions';
import { selectPowertrainForm } from '../selectors';
import { PowertrainTestIDs } from '../testIds';
import { PickerScreen } from './PickerScreen';

export const SelectDeviceScreen = (screen: ScreenProps<'SelectDeviceScreen'>) => {
  const { navigation } = screen;
  useLeaveWithOrganisation(screen);
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const devices = useAppSelector(selectCachedDevices);
  const chosen = useAppSelector(state => selectPowertrainForm(state).cpmDeviceId.value);
  const options = useMemo(() => devices.map(({ id, name }) => ({ label: name, value: id })), [devices]);

  const choose = (deviceId: number) => {
    dispatch(datapointActions.resetDatapoints());
    dispatch(PowertrainActions.updateCPMDeviceId(deviceId));
    if (slug) dispatch(datapointActions.fetchDatapoints({ deviceId, slug }));
    navigation.goBack();
  };
  return (
    <PickerScreen
      title="Select Device"
      options={options}
      chosen={chosen}
      onChoose={choose}
      onBack={() => navigation.goBack()}
      testID={PowertrainTestIDs.SELECT_DEVICE}
    />
  );
};
