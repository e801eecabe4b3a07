// Readings reach the cloud only online, signed in, and in the sensor's own organisation: this sees to all three.
import { useEffect, useRef } from 'react';
import { useInternetStatus } from '@/components/hooks/useInternetStatus';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useOwnDialog } from '@/components/hooks/useOwnDialog';
import { useSlugContext } from '@/core/contexts';
import {
  DIALOG_LIVE_MODE_INTERNET_BACK,
  DIALOG_LIVE_MODE_ORG_RETRIEVE_ERROR,
  DIALOG_LIVE_MODE_SLUG_ORG_NOT_FOUND,
  DIALOG_LIVE_MODE_SWITCHING_ORG,
  DIALOG_LIVE_MODE_UNPROV_DEVICE,
  dismissDialog,
  showDialog,
} from '@/core/feedback/dialogs';
import { getIsUserLoggedIn } from '@/core/identity/getIsUserLoggedIn';
import { globalNavigationRef } from '@/core/navigationRef';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { selectAssetListStatus } from '@/features/device/assets/public';
import { OrgSelectActions, selectOrgs, selectOrgSelector, selectUserSelf } from '@/features/organisation/public';
import { PrepareLive2VaActions } from '../reading/actions';
import type { DevInfoData } from '../setup/devInfo';
import { SwitchingOrgProgressDialog } from './SwitchingOrgProgressDialog';

/** What a press on a card hands on. */
interface SensorOrganisation {
  isUserLoggedIn: boolean;
  /**
   * Undefined until the first answer about the network, which is how that answer is told apart
   * from a change.
   */
  isInternetAvailable?: boolean;
  /**
   * Empty until the sensor's organisation has been found among those of the user.
   */
  deviceSlug: string;
}

const nothing = () => undefined;
const onlyLive = 'You will only be able to view the LIVE data of this device and not the historical data.';

const warning = (id: string, title: string, message: string) =>
  showDialog({ id, title, message, buttons: [{ text: 'OK', onPress: nothing }] });

const networkDialog = (isBack: boolean, disconnect: () => void) =>
  showDialog({
    id: DIALOG_LIVE_MODE_INTERNET_BACK,
    title: isBack ? 'Internet is back online' : 'Internet is offline',
    message: isBack
      ? 'To view the historical data of the provisioned device, please reconnect the device and re-open the Live mode.'
      : 'Please re-connect to the internet to view the historical data of the provisioned device. If you choose to skip, VA for only the current fetched sensor data will be displayed.',
    buttons: [
      { text: 'Disconnect', onPress: disconnect },
      { text: 'Skip for now', onPress: nothing },
    ],
  });

/**
 * The network may change while another screen lies over the list, so the current route is asked at
 * that moment.
 */
const isListShown = () => globalNavigationRef.getCurrentRoute()?.name === 'SensorListOscScreen';

/**
 * Returns a function that looks up the sensor's organisation, hands its slug to `found`, and
 * switches the app over if another organisation is open. Without a known list or a match it warns
 * and calls neither `found` nor the switch.
 */
const useSwitchToOrganisation = () => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  // The returned function runs after an asynchronous sign-in check, so it reads the slug through a
  // ref instead of the one from an older render.
  const context = useLatestRef(useSlugContext());
  return (orgUUID: string | undefined, found: (slug: string) => void) => {
    const { slug, setSlug } = context.current;
    const orgs = selectOrgs(store.getState());
    if (orgs.length === 0) {
      console.error('The organisations of the user are unknown');
      const message = `Error retrieving logged in user's organizations. ${onlyLive} \n\nTo view the historical data, please login again and retry.`;
      dispatch(warning(DIALOG_LIVE_MODE_ORG_RETRIEVE_ERROR, 'Warning', message));
      return;
    }
    // The open organisation may be a top-level one or a suborganisation. Entries without a match
    // add an empty array, so `current[0]` is undefined when the slug is unknown.
    const current = orgs.flatMap(org =>
      org.slug === slug ? org : (org.suborgs?.find(sub => sub.slug === slug) ?? []),
    );
    const own = orgs.find(({ org_uuid }) => org_uuid === orgUUID);
    if (!own) {
      const message = `The provisioned device does not belong to any of the organizations you \nare logged-in to. ${onlyLive}`;
      dispatch(warning(DIALOG_LIVE_MODE_SLUG_ORG_NOT_FOUND, 'Warning', message));
      return;
    }
    // Comes before the check below, because the slug is also needed when the right organisation is
    // open already and nothing has to be switched.
    found(own.slug);
    // The dialog shows the previous organisation beside the new one, so there is no switch without
    // a known current one.
    if (!current[0] || !own.slug || own.slug === slug) return;
    setSlug?.(own.slug);
    dispatch(OrgSelectActions.switchOrg(own));
    const customComponentJSXElement = <SwitchingOrgProgressDialog prevOrg={current[0]} newOrg={own} />;
    dispatch(showDialog({ id: DIALOG_LIVE_MODE_SWITCHING_ORG, customComponentJSXElement }));
  };
};

/** Closes the dialog once the switch has succeeded or failed. It has no buttons, so nobody could close it otherwise. */
const useEndOfSwitch = (isOffline: boolean) => {
  const dispatch = useAppDispatch();
  const assets = useAppSelector(selectAssetListStatus);
  const selector = useAppSelector(selectOrgSelector).status;
  const user = useAppSelector(selectUserSelf).status;
  // Going offline or a failure of either needed list ends the wait at once. Otherwise both must be
  // there and the user's request finished: assets SUCCESS, selector READY and user ERROR is over,
  // but with the user still loading it is not.
  const isOver =
    isOffline ||
    assets === 'ERROR' ||
    selector === 'ERROR' ||
    // The user's own record isn't needed here, so its failure doesn't matter.
    (assets === 'SUCCESS' && selector === 'READY' && (user === 'SUCCESS' || user === 'ERROR'));
  useEffect(() => {
    if (isOver) dispatch(dismissDialog({ id: DIALOG_LIVE_MODE_SWITCHING_ORG }));
  }, [dispatch, isOver]);
};

export const useSensorOrganisation = (
  { provisionState, orgUUID }: DevInfoData,
  isTestMode: boolean,
  disconnect: () => void,
) => {
  const dispatch = useAppDispatch();
  const status = useInternetStatus();
  // A ref, so new values cause no render. A press reads whatever is current at that time.
  const found = useRef<SensorOrganisation>({ isUserLoggedIn: false, deviceSlug: '' });
  const switchToOrganisation = useSwitchToOrganisation();
  useOwnDialog(DIALOG_LIVE_MODE_SWITCHING_ORG);
  useEndOfSwitch(status === 'offline');

  // Handles one settled answer about network and sign-in. Kept in a ref, it sees the newest device
  // data without making the effect below ask again.
  const latest = useLatestRef((isOnline: boolean, isUserLoggedIn: boolean) => {
    // Must be read before the next line overwrites it. Going from undefined to true is no change,
    // while true to false is one.
    const before = found.current.isInternetAvailable;
    // Stored ahead of the provision check, so the ref is right for sensors that go no further.
    found.current = { ...found.current, isUserLoggedIn, isInternetAvailable: isOnline };
    if (provisionState !== 'provisioned') return;
    const hasChanged = before !== undefined && before !== isOnline;
    // Being offline at the first answer stops an analysis too, but shows no dialog, as nothing has
    // changed yet.
    if (hasChanged || !isOnline) dispatch(PrepareLive2VaActions.stopLive2VA());
    if (hasChanged && isListShown()) dispatch(networkDialog(isOnline, disconnect));
    if (isOnline && isUserLoggedIn)
      switchToOrganisation(orgUUID, deviceSlug => (found.current = { ...found.current, deviceSlug }));
  });

  useEffect(() => {
    // While the status is still being checked nothing is recorded. Taken as offline, it would make
    // the following online answer look like a change.
    if (isTestMode || status === 'checking') return;
    // The answer may come when the user has left, or the network has changed again.
    let isOutdated = false;
    void getIsUserLoggedIn().then(isSignedIn => {
      if (!isOutdated) latest.current(status === 'online', isSignedIn);
    });
    return () => {
      isOutdated = true;
    };
  }, [isTestMode, status, latest]);

  useEffect(() => {
    if (isTestMode || provisionState !== 'unprovisioned') return;
    const title = `Device not provisioned${status === 'online' ? '' : ' & internet unavailable'}`;
    const message = `Live data from an unprovisioned device is not uploaded to the cloud. ${onlyLive}`;
    dispatch(warning(DIALOG_LIVE_MODE_UNPROV_DEVICE, title, message));
  }, [dispatch, isTestMode, provisionState, status]);

  // The ref itself is returned: read `current` at the time of the press, not during rendering.
  return found;
};
