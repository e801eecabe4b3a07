/*
 * Takes the provisioning status out of each new notification and writes it to the matching sensor
 * in the store's asset list.
 */
import { useEffect } from 'react';
import { useNotificationContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { MergedAssetListActions } from '@/features/device/assets/public';
import type { ProvisioningStatus } from '@/core/records/device';

/** A sensor that is being provisioned somewhere changes on the list at once. */
export const useProvisioningPushes = (): void => {
  const dispatch = useAppDispatch();
  const { notification } = useNotificationContext();
  useEffect(() => {
    const { details, resource_id } = notification?.data ?? {};
    // Notifications without a status text or a resource id are ignored, as is the time before the
    // first one.
    if (typeof details !== 'string' || details === '' || !resource_id) return;
    dispatch(
      MergedAssetListActions.updateDeviceInAssetList([
        { id: Number(resource_id), provisioning_status: details as ProvisioningStatus },
      ]),
    );
  }, [dispatch, notification]);
};
