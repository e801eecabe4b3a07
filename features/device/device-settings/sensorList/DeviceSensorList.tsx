/*
 * Shows the groups of sensors as cards below a header, with one save button for all settings.
 * Before that, CardsOnceRead decides from the state of the profile download whether there are
 * cards, a notice, a spinner or nothing to show. The header's back button and the back key share
 * one handler from useLeaving, so that unsaved changes are treated alike on both ways out.
 */
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTSpinner } from '@/components/kit/VTSpinner/VTSpinner';
import { VTView } from '@/components/kit/VTView/VTView';
import { useBackKey } from '@/components/hooks/useBackKey';
import { VTNoRecords } from '@/components/screen-state/VTNoRecords';
import type { AppNavigation, ScreenProps } from '@/core/navigation';
import { useAppSelector } from '@/core/store';
import { selectProfileDownload } from '@/features/device/records/public';
import { activeSensorList } from '../options/sheets';
import { SaveButton } from '../sensorPages/SaveButton';
import { pageStyles } from '../sensorPages/styles';
import { useSensorTemplates } from '../switching/useSensorTemplates';
import { DeviceSensorTestIDs } from '../testIds';
import { DeviceSensorListItem } from './DeviceSensorListItem';
import { UnreadProfile } from './UnreadProfile';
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

/** Until the settings are there, every switch would say that the sensor measures nothing. */
const CardsOnceRead = ({ navigation, hasProfile }: { navigation: AppNavigation; hasProfile: boolean }) => {
  const { status, profileDownload } = useAppSelector(selectProfileDownload);
  // Checked before the status, so a profile that is already there stays on screen whatever the
  // status says.
  if (profileDownload) return <Cards navigation={navigation} />;
  // Nothing is drawn here on failure, because UnreadProfile above has the message and the retry
  // button.
  if (status === 'ERROR') return null;
  // Without a profile id there is nothing to wait for, and a spinner would never end.
  if (!hasProfile) return <VTNoRecords customMessage="This sensor has no settings yet." />;
  return <VTSpinner style={pageStyles.page} />;
};

/** What a sensor measures: groups to switch on and off, and the way to the settings of each. */
export const DeviceSensorList = (screen: ScreenProps<'DeviceSensorList'>) => {
  // The whole screen object is kept as well, since useLeaving takes it in one piece.
  const { navigation, route } = screen;
  useSensorTemplates(route.params.deviceId);
  const goBack = useLeaving(screen);
  useBackKey(goBack);
  return (
    <VTSafeAreaView>
      <VTHeader
        navTitle="Device Settings"
        onBackClicked={goBack}
        testID={`${DeviceSensorTestIDs.DEVICE_SETTINGS}/BTN_BACK`}
      />
      <UnreadProfile />
      <CardsOnceRead navigation={navigation} hasProfile={Boolean(route.params.profileUUID)} />
    </VTSafeAreaView>
  );
};
