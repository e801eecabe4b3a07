/*
 * Draws a header button that leads from a sensor's details to its vibration analysis. It reads the
 * sensor's state from the store and the organisation from the context, and shows itself only for a
 * provisioned sensor. A press either starts the workflow navigation or, without an organisation,
 * raises an error toast.
 */
import { pictures } from '@/assets/pictures';
import { AppBarRightIconButton } from '@/components/kit/AppBarRightButton/AppBarRightIconButton';
import { Colors } from '@/components/theme/Colors';
import { VANavigationSource } from '@/core/config/enums';
import { useSlugContext } from '@/core/contexts';
import { toast, TOAST_UNDEF_SLUG_DEVICE_DETAILS_TO_VA } from '@/core/feedback/toasts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { handleWorkflowQueryParamsNavigation } from '@/features/workflow/va/public';
import { selectDeviceDetails } from '@/features/device/records/public';
import { DeviceDetailsTestIDs } from '../testIds';
import type { TabBodyProps } from './tabBodyProps';

/** Vibration analysis of this sensor, once it has something to analyse. */
export const AnalysisButton = ({ deviceId, navigation }: Pick<TabBodyProps, 'deviceId' | 'navigation'>) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  // Selects the one field, so other changes to the record do not draw the button again. While no
  // record is loaded the value is undefined and the button is hidden.
  const status = useAppSelector(state => selectDeviceDetails(state).device?.provisioning_status);
  if (status !== 'PROVISIONED') return null;

  const analyse = () => {
    if (!slug) {
      const toastId = TOAST_UNDEF_SLUG_DEVICE_DETAILS_TO_VA;
      dispatch(toast({ title: 'Failed to open VA', message: 'Invalid org slug', kind: 'error', id: toastId }));
      return;
    }
    // The id may be a number, but the query takes text: 17 becomes "17".
    const params = { sensorKeys: String(deviceId) };
    const { DEVICE_DETAILS } = VANavigationSource;
    handleWorkflowQueryParamsNavigation(slug, params, DEVICE_DETAILS, 'VA', dispatch, navigation, 'global');
  };

  return (
    <AppBarRightIconButton
      source={pictures.vibration_analysis_large}
      toolTipText="Vibration Analysis"
      onPress={analyse}
      imageStyleModifier={{ tintColor: Colors.secondaryText }}
      testID={DeviceDetailsTestIDs.BTN_VA}
    />
  );
};
