import { useState } from 'react';
import { VTHeader } from '@/components/component';
import { VTButton, VTSafeAreaView, VTScrollView, VTView } from '@/components/core';
import { useBackKey } from '@/components/hooks/useBackKey';
import type { ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { activeSensorList, type SensorCard } from '../options/sheets';
import { selectProfileDownload } from '../profiles/selectors';
import { useMayUpdateProfile } from '../sensorPages/rights';
import { pageStyles } from '../sensorPages/styles';
import { DeviceSensorTestIDs } from '../testIds';
import { useSaveSettings } from '../workingCopy/useSaveSettings';
import { DeviceSensorListItem } from './DeviceSensorListItem';
import { useLeaving } from './useLeaving';
import { useSensorTemplates } from './useSensorTemplates';

/** The groups that were switched, and not back, since the profile was saved. */
const useSwitchedGroups = () => {
  const { profileDownload } = useAppSelector(selectProfileDownload);
  const [switched, setSwitched] = useState<{ since: unknown; cards: readonly SensorCard[] }>({
    since: null,
    cards: [],
  });
  const cards = switched.since === profileDownload ? switched.cards : [];
  const toggle = (card: SensorCard) =>
    setSwitched({
      since: profileDownload,
      cards: cards.includes(card) ? cards.filter(other => other !== card) : [...cards, card],
    });
  return { cards, toggle };
};

export const DeviceSensorList = ({ navigation, route }: ScreenProps<'DeviceSensorList'>) => {
  useSensorTemplates(route.params.deviceId);
  const { cards, toggle } = useSwitchedGroups();
  const mayUpdate = useMayUpdateProfile();
  const save = useSaveSettings();
  const goBack = useLeaving(navigation);
  useBackKey(goBack);
  return (
    <VTSafeAreaView>
      <VTHeader
        navTitle="Device Settings"
        onBackClicked={goBack}
        testID={`${DeviceSensorTestIDs.DEVICE_SETTINGS}/BTN_BACK`}
      />
      <VTScrollView contentContainerStyle={pageStyles.page}>
        <VTView>
          {activeSensorList.map((item, index) => (
            <DeviceSensorListItem
              key={item}
              item={item}
              index={index}
              navigation={navigation}
              onSwitch={() => toggle(item)}
            />
          ))}
        </VTView>
        <VTButton
          onPress={save}
          disabled={!mayUpdate || cards.length === 0}
          style={pageStyles.save}
          testID={DeviceSensorTestIDs.BTN_SAVE}
        >
          Save
        </VTButton>
      </VTScrollView>
    </VTSafeAreaView>
  );
};
