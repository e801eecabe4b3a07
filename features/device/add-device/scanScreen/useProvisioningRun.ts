// Starts a set-up whenever a sensor is ready for it, and ends the screen with its success.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { defaultDeviceOrientationId } from '@/core/config/constants';
import { useSlugContext } from '@/core/contexts';
import { toast } from '@/core/feedback/toasts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { SensorOrientation } from '@/core/records/orientation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { PhotosData } from '@/features/device/photos/public';
import { ConnectionManagerActions, getDeviceType, selectConnection, selectIsLinkReady } from '@/framework/ble/public';
import { ProvisionMasterControllerActions as Controller } from '../controller/actions';
import { selectController } from '../selectors';
import type { ScanDeviceProvParams } from '../routes';
import { getAdaptiveLocation } from './adaptiveLocation';
import { isAttachOrReplace } from './modes';

interface Captured {
  orientation?: SensorOrientation;
  photosData: PhotosData;
}

const useStart = (params: ScanDeviceProvParams, { orientation, photosData }: Captured) => {
  const dispatch = useAppDispatch();
  const { slug: currentSlug } = useSlugContext();
  const { device } = useAppSelector(selectConnection);
  const { softDeviceInfo, provisionLinkType, deviceSlug, isOfflinePhotoSync } = params;

  return () => {
    if (isOfflinePhotoSync || !device) return;
    const slug = deviceSlug ?? currentSlug ?? '';
    if (!isAttachOrReplace(provisionLinkType)) {
      VTBugsnag.notify('Device creation attempted!');
      const message = 'Please contact the support team for further assistance.';
      dispatch(toast({ title: 'Device creation unsupported', message, kind: 'error' }));
      return;
    }
    if (!orientation?.id) VTBugsnag.notify('Orientation is undefined while starting provisioning!');
    console.info('Initiating Provisioning Master controller for sensor', softDeviceInfo?.id);
    dispatch(
      Controller.startProvisionMasterController({
        slug,
        deviceTypeFromDevice: getDeviceType(device),
        provisionLinkType,
        locationPromise: getAdaptiveLocation(),
        orientationId: orientation?.id ?? defaultDeviceOrientationId,
        profileUUID: softDeviceInfo?.device_profile_uuid,
        photosData,
        deviceTypeUUIDFromSoftDeviceInfo: softDeviceInfo?.device_type_uuid,
        softDeviceId: softDeviceInfo?.id,
      }),
    );
  };
};

export const useProvisioningRun = (params: ScanDeviceProvParams, captured: Captured, leave: () => void) => {
  const dispatch = useAppDispatch();
  const isFocused = useSafeIsFocused();
  const isLinkReady = useAppSelector(selectIsLinkReady);
  const { status } = useAppSelector(selectController);
  const latest = useLatestRef({ start: useStart(params, captured), leave, status });

  useEffect(() => {
    // While a failure is being reported, a late link must not start another set-up.
    if (isFocused && isLinkReady && latest.current.status !== 'FAILURE') latest.current.start();
  }, [isFocused, isLinkReady, latest]);

  useEffect(() => {
    if (status !== 'SUCCESS') return;
    dispatch(ConnectionManagerActions.disconnectDevice());
    dispatch(Controller.resetProvisionMasterController());
    latest.current.leave();
  }, [status, dispatch, latest]);
};

/** Nobody may leave a sensor that is half set up. */
export const useIsRunActive = ({ provisionLinkType }: ScanDeviceProvParams): boolean => {
  const isFocused = useSafeIsFocused();
  const isLinkReady = useAppSelector(selectIsLinkReady);
  const { status } = useAppSelector(selectController);
  return isFocused && isLinkReady && isAttachOrReplace(provisionLinkType) && status === 'PROGRESS';
};
