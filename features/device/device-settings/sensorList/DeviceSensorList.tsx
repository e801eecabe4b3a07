import { useCallback, useState } from 'react';
import { VTHeader } from '@/components/component';
import { VTButton, VTSafeAreaView, VTScrollView, VTView } from '@/components/core';
import { useBackKey } from '@/components/hooks/useBackKey';
import type { AppNavigation, ScreenProps } from '@/core/navigation';
import { useAppSelector, useAppStore } from '@/core/store';
import { activeSensorList, type SensorCard } from '../options/sheets';
import { selectProfileDownload } from '@/features/device/records/public';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { pageStyles } from '../sensorPages/styles';
import { DeviceSensorTestIDs } from '../testIds';
import { useSaveSettings } from '../workingCopy/useSaveSettings';
import { DeviceSensorListItem } from './DeviceSensorListItem';
import { useLeaving } from './useLeaving';
import { useSensorTemplates } from './useSensorTemplates';

/** Whether groups were switched, and not back, since the profile was saved. */
const useSwitchedGroups = () => {
  const store = useAppStore();
  const saved = useAppSelector(state => selectProfileDownload(state).profileDownload);
  const [switched, setSwitched] = useState<{ since: unknown; cards: readonly SensorCard[] }>({
    since: null,
    cards: [],
  });
  const onSwitch = useCallback(
    (card: SensorCard) => {
      const { profileDownload: now } = selectProfileDownload(store.getState());
      setSwitched(({ since, cards }) => {
        const before = since === now ? cards : [];
        return {
          since: now,
          cards: before.includes(card) ? before.filter(other => other !== card) : [...before, card],
        };
      });
    },
    [store],
  );
  return { onSwitch, isSwitched: switched.since === saved && switched.cards.length > 0 };
};

const Cards = ({ navigation }: { navigation: AppNavigation }) => {
  const { onSwitch, isSwitched } = useSwitchedGroups();
  const mayUpdate = useMayUpdateProfile();
  const save = useSaveSettings();
  return (
    <VTScrollView contentContainerStyle={pageStyles.page}>
      <VTView>
        {activeSensorList.map((item, index) => (
          <DeviceSensorListItem key={item} item={item} index={index} navigation={navigation} onSwitch={onSwitch} />
        ))}
      </VTView>
      <VTButton
        onPress={save}
        disabled={!mayUpdate || !isSwitched}
        style={pageStyles.save}
        testID={DeviceSensorTestIDs.BTN_SAVE}
      >
        Save
      </VTButton>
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
