// Everything that the connected sensor can be asked for.
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useOwnDialog } from '@/components/hooks/useOwnDialog';
import { useBackKey } from '@/components/hooks/useBackKey';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_LIVE_TO_VA_TIMER } from '@/core/feedback/dialogs';
import { toast, TOAST_NO_SENSORS } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { ScreenProps } from '@/core/navigation';
import { globalNavigationRef } from '@/core/navigationRef';
import { useAppDispatch, useAppStore } from '@/core/store';
import { getEnvName } from '@/core/utils/urls';
import { selectCachedDevices } from '@/features/device/assets/public';
import { ConnectionManagerActions } from '@/framework/ble/public';
import { type PollingHandler, SingleValueSensorPollingHandler } from '../polling/SingleValueSensorPollingHandler';
import type { SensorFormProfile } from '../profile';
import { PrepareLive2VaActions } from '../reading/actions';
import { DeviceInfoView } from './DeviceInfoView';
import { extractSensorListFromProfile, type SensorListItem } from './extractSensorListFromProfile';
import { ReadOutcome } from './ReadOutcome';
import { SensorCard } from './SensorCard';
import { SetDeviceTimeButton } from './SetDeviceTimeButton';
import { useLostLink } from './useLostLink';
import { useSensorOrganisation } from './useSensorOrganisation';

/**
 * Only in these environments does the header offer the button that sets the sensor's time.
 */
const timeTestingEnvironments = ['testv2', 'demov2'];

/**
 * Never throws: whatever goes wrong with the profile is reported and gives an empty list, which
 * useEmptyNotice then explains to the user.
 */
const cardsOf = (profile: SensorFormProfile, isTestMode: boolean): SensorListItem[] => {
  try {
    const cards = extractSensorListFromProfile(profile, isTestMode);
    // Thrown only to reach the catch below, so an empty profile is reported the same way as a
    // broken one.
    if (cards.length === 0) throw new Error('The profile names no sensor that can be read');
    return cards;
  } catch (error) {
    VTBugsnag.notify(`Failed to initialize the Live mode sensor list due to error: ${String(error)}`, error);
    return [];
  }
};

/** Tells the user that the sensor isn't ready, once. */
const useEmptyNotice = (isEmpty: boolean) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (!isEmpty) return;
    const message = 'This might happen if the sensor is still being configured with the cloud. Please try again.';
    const id = TOAST_NO_SENSORS;
    dispatch(toast({ title: 'Sensor not configured yet', message, kind: 'error', id }));
  }, [dispatch, isEmpty]);
};

export const SensorListScreen = ({ navigation, route }: ScreenProps<'SensorListOscScreen'>) => {
  const { profile, devInfoData = {}, isTestMode } = route.params;
  const dispatch = useAppDispatch();
  const store = useAppStore();
  // The function form builds the list once, at the first draw. Afterwards only ReadOutcome changes
  // it, by putting values into cards, so the number of cards stays the same.
  const [cards, setCards] = useState(() => cardsOf(profile, isTestMode));
  // The last pressed card, for ReadOutcome. It is a ref because nothing drawn here depends on it.
  const pressed = useRef<SensorListItem>(undefined);
  const polling = useRef<PollingHandler>(null);

  /** Set when the user ends the link, so that its end isn't reported as a failure. */
  const isLeaving = useRef(false);
  // The one way off this screen. With true the user or an organisation matter ends the link; with
  // false the link is already lost and there is nothing to disconnect.
  const leave = (isDisconnecting: boolean) => {
    // Several events can ask to leave, such as the back key and a lost link. Once another route is
    // in front, a late call must neither go back a second time nor disconnect.
    if (globalNavigationRef.getCurrentRoute()?.name !== 'SensorListOscScreen') return;
    // Set before the disconnect is sent, because useLostLink gets this ref to tell a wanted end
    // from a failure.
    isLeaving.current = isDisconnecting;
    navigation.goBack();
    if (isDisconnecting) dispatch(ConnectionManagerActions.disconnectDevice());
  };
  const organisation = useSensorOrganisation(devInfoData, isTestMode, () => leave(true));
  useBackKey(() => leave(true));
  useLostLink(isLeaving, () => leave(false));
  useEmptyNotice(cards.length === 0);
  useOwnDialog(DIALOG_LIVE_TO_VA_TIMER);
  // Runs when the screen is unmounted, however it was left, so no read goes on for a screen that
  // is gone.
  useEffect(() => () => void dispatch(PrepareLive2VaActions.stopLive2VA()), [dispatch]);

  // Gathers everything the read needs at the moment of the press: the organisation from its ref
  // and the devices straight from the store. The screen thus doesn't subscribe to the device list,
  // yet the request has its current state.
  const latest = useLatestRef((card: SensorListItem) => {
    // Must be set before the dispatch, as ReadOutcome looks here when the answer comes.
    pressed.current = card;
    const { isUserLoggedIn, isInternetAvailable = false, deviceSlug } = organisation.current;
    const { provisionState, deviceId, serialNo } = devInfoData;
    dispatch(
      PrepareLive2VaActions.liveSensorDataGetInit({
        profile,
        clickedSensorListItem: card,
        pollingHandlerRef: polling.current ?? {},
        isUserLoggedIn,
        deviceSlug,
        provisionState,
        deviceId,
        serialNo,
        cachedDeviceList: selectCachedDevices(store.getState()),
        isInternetAvailable,
        isTestMode,
      }),
    );
    // Done for each press, polled or not, so that a success of an earlier read isn't taken for the
    // answer to this one.
    polling.current?.setIsSensorDataReadSuccess(false);
  });
  // Keeps one identity across draws while calling the newest handler. A plain function would be
  // new each time and defeat the memo in SensorCard.
  const onCardItemClicked = useCallback((card: SensorListItem) => latest.current(card), [latest]);

  return (
    <VTSafeAreaView style={styles.screen} statusBarMode="light">
      <SingleValueSensorPollingHandler ref={polling} />
      <ReadOutcome pressed={pressed} polling={polling} setCards={setCards} navigation={navigation} />
      <VTHeader
        navTitle="Select Sensor"
        onBackClicked={() => leave(true)}
        testID="FEATURES/DEVICE/LIVE/SENSOR_LIST/BTN_BACK"
      >
        {timeTestingEnvironments.includes(getEnvName()) ? <SetDeviceTimeButton /> : null}
      </VTHeader>
      <VTScrollView contentContainerStyle={styles.list}>
        <DeviceInfoView devInfoData={devInfoData} />
        <VTView>
          {cards.map(card => (
            <SensorCard key={card.selected_sensor_dpid} card={card} onCardItemClicked={onCardItemClicked} />
          ))}
        </VTView>
      </VTScrollView>
    </VTSafeAreaView>
  );
};

/**
 * The list is limited to 640 and centred, so cards don't stretch over a wide tablet.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.backgroundSecondary },
  list: { width: '100%', maxWidth: 640, alignSelf: 'center', paddingBottom: 24 },
});
