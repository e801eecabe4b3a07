import { VTHeader } from '@/components/component';
import { VTSafeAreaView, VTScrollView, VTView } from '@/components/core';
import { useBackKey } from '@/components/hooks/useBackKey';
import type { AppNavigation, ScreenProps } from '@/core/navigation';
import { activeSensorList } from '../options/sheets';
import { SaveButton } from '../sensorPages/SaveButton';
import { pageStyles } from '../sensorPages/styles';
import { useSensorTemplates } from '../switching/useSensorTemplates';
import { DeviceSensorTestIDs } from '../testIds';
import { DeviceSensorListItem } from './DeviceSensorListItem';
import { useLeaving } from './useLeaving';
import { useSaveAll } from './useSaveAll';

const Cards = ({ navigation }: { navigation: AppNavigation }) => {
  const save = useSaveAll();
  return (
    <VTScrollView contentContainerStyle={pageStyles.page}>
      <VTView>
        {activeSensorList.map((item, index) => (
          <DeviceSensorListItem key={item} item={item} index={index} navigation={navigation} />
        ))}
      </VTView>
      <SaveButton onPress={save} testID={DeviceSensorTestIDs.BTN_SAVE} />
    </VTScrollView>
  );
};

/** What a sensor measures: groups to switch on and off, and the way to the settings of each. */
export const DeviceSensorList = ({ navigation, route }: ScreenProps<'DeviceSensorList'>) => {
  useSensorTemplates(route.params.deviceId);
  const goBack = useLeaving(navigation);
  useBackKey(goBack);
  return (
    <VTSafeAreaView>
      <VTHeader
        navTitle="Device Settings"
        onBackClicked={goBack}
        testID={`${DeviceSensorTestIDs.DEVICE_SETTINGS}/BTN_BACK`}
      />
      <Cards navigation={navigation} />
    </VTSafeAreaView>
  );
};
