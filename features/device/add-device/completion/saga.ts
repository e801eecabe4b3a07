// The sensor has all it needs and finishes by itself: tells the cloud and the installer.
import { put } from 'typed-redux-saga';
import { toast, TOAST_PROVISIONING } from '@/core/feedback/toasts';
import { setProvisioningInProgress } from '../cloud/requests';
import { step } from '../step';
import { ProvisionDeviceHandlerActions as actions } from './actions';

/** Pushes about the same sensor replace it. */
const success = (deviceId: number, title: string, message: string) =>
  toast({ title, message, kind: 'success', timeoutMs: 20_000, id: `${TOAST_PROVISIONING}${deviceId}` });

/**
 * Uses the same device id as provisioned does, so the later message takes the place of this one.
 */
const underWay = (deviceId: number, serialNumber: string) =>
  success(
    deviceId,
    'Sensor provisioning in process',
    `S/N: ${serialNumber}. It may take 5 to 7 minutes. You will be notified when provisioning is complete.`,
  );

export const provisioned = (deviceId: number, serialNumber: string) =>
  success(deviceId, 'Sensor provisioned', `S/N: ${serialNumber} is set up.`);

/**
 * The device id names the sensor to the cloud and identifies the toast; the serial number only
 * appears in the text.
 */
export const completeProvisioning = (slug: string, deviceId: number, serialNumber: string) =>
  step({
    begins: actions.initProvisionDeviceHandler(slug, deviceId),
    // The order matters: the installer reads that provisioning is under way only after the cloud
    // call has come back. If that call throws, no toast is put.
    *work() {
      yield* setProvisioningInProgress({ slug, reqObj: { device_id: deviceId } });
      yield* put(underWay(deviceId, serialNumber));
    },
    succeeds: () => actions.provisionDeviceHandlerSuccess(),
    // Only the message of the failure goes into the action, as it has no field for a title.
    fails: ({ message }) => actions.provisionDeviceHandlerFailure(message),
  });
