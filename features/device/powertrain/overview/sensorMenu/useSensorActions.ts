// What each entry of the sensor menu does.
import { useCanProvisionDevice } from '@/components/hooks/useCanProvisionDevice';
import { VANavigationSource } from '@/core/config/enums';
import { useSlugContext } from '@/core/contexts';
import { askBeforeDeletion } from '@/core/feedback/askBeforeDeletion';
import { DIALOG_DELETE_DEVICE } from '@/core/feedback/dialogs';
import {
  TOAST_INVALID_TREND_CHART_REDIRECT,
  TOAST_UNDEF_SLUG_DEVICE_DETAILS_TO_VA,
  toast,
} from '@/core/feedback/toasts';
import type { OpensScreens } from '@/core/navigation';
import { useAppDispatch } from '@/core/store';
import { nameNow } from '@/features/device/assets/public';
import { DeleteDeviceActions } from '@/features/device/records/public';
import { handleWorkflowQueryParamsNavigation } from '@/features/workflow/va/public';
import { openProvisioning, getProvisionLinkType } from '@/features/device/asset-status/public';
import type { DeviceRecord } from '@/core/records/device';
import { isSensorDeletable } from '../stillDeletable';
import type { SensorAction } from './sensorActions';

/**
 * Gives a handler for every action, whether the menu offers it or not: what is disabled is decided
 * in sensorActions and not checked again here. The handlers are made anew in each render and
 * belong to the asset of that render.
 */
export const useSensorActions = (asset: DeviceRecord, navigation: OpensScreens): Record<SensorAction, () => void> => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const canProvision = useCanProvisionDevice();

  const refuse = (title: string, message: string, toastId: string) =>
    void dispatch(toast({ title, message, kind: 'error', id: toastId }));

  // Serves both 'Attach Device' and 'Replace Device'. The link type is derived from the status
  // again, by the same function that chose the title, so the two agree; without one the press does
  // nothing. Whether the user may provision is handed on to openProvisioning, not decided here.
  const provision = () => {
    const linkType = getProvisionLinkType(asset.provisioning_status);
    if (linkType !== undefined) openProvisioning(asset, linkType, { canProvision, navigation, dispatch });
  };

  // Returns a handler instead of navigating, since it is called while the record below is built.
  // With pop, a DeviceDetails screen already in the stack is returned to instead of a second one
  // being put on top.
  const openTab = (tabName: string) => () =>
    navigation.navigate('DeviceStack', {
      screen: 'DeviceDetails',
      pop: true,
      params: { tabName, deviceId: asset.id, navSource: 'powertrain_screen' },
    });

  const analyse = () => {
    // Outside an organisation there is no slug, and the analysis can't be opened without one, so
    // the user gets a message instead.
    if (!slug) {
      refuse('Failed to open VA', 'Invalid org slug', TOAST_UNDEF_SLUG_DEVICE_DETAILS_TO_VA);
      return;
    }
    handleWorkflowQueryParamsNavigation(
      slug,
      { sensorKeys: String(asset.id) },
      VANavigationSource.POWERTRAIN,
      'VA',
      dispatch,
      navigation,
      'global',
    );
  };

  const askToDelete = () => {
    // The slug is checked here because the question may also be asked outside an organisation;
    // confirming it then dispatches nothing.
    const remove = () => slug && dispatch(DeleteDeviceActions.deleteDeviceProgress({ slug, deviceId: asset.id }));
    // This only asks; the deletion itself sits in remove. isStillMeant is given a function of the
    // state, not a result, so that the answer can be judged by the state of that later moment,
    // when the sensor may have got a unit.
    dispatch(
      askBeforeDeletion({
        id: DIALOG_DELETE_DEVICE,
        message: name => `All the data for ${name} sensor will be deleted, do you want to continue?`,
        name: asset.name,
        nameNow: nameNow({ id: asset.id, is_group: false }),
        remove,
        isStillMeant: isSensorDeletable(asset.id),
      }),
    );
  };

  // 'Trend Chart' is offered like the others but ends in an error message. The tab names are those
  // of the device screen, which is why 'Activity' leads to 'Activity Logs'.
  return {
    'Attach Device': provision,
    'Replace Device': provision,
    'Trend Chart': () =>
      refuse(
        'Unsupported Redirect URL',
        'Trend chart is currently unsupported on the mobile app.',
        TOAST_INVALID_TREND_CHART_REDIRECT,
      ),
    Dashboard: openTab('Dashboard'),
    Data: openTab('Data'),
    Settings: openTab('Settings'),
    Activity: openTab('Activity Logs'),
    'Vibration Analysis': analyse,
    Delete: askToDelete,
  };
};
