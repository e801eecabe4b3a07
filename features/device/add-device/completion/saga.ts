// The sensor has all it needs and finishes by itself: tells the cloud and the installer.
import { put } from 'typed-redux-saga';
import { toast, TOAST_PROVISIONING } from '@/core/feedback/toasts';
import { setProvisioningInProgress } from '../cloud/requests';
import { step } from '../step';
import { ProvisionDeviceHandlerActions as actions } from './actions';

/** Pushes about the same sensor replace it. */
const underWay = (deviceId: number) =>
  toast({
    title: 'Sensor provisioning in process',
    message: 'It may take 5 to 7 minutes. You will be notified when provisioning is complete.',
    kind: 'success',
    timeoutMs: 20_000,
    id: `${TOAST_PROVISIONING}${deviceId}`,
  });

export const completeProvisioning = (slug: string, deviceId: number) =>
  step({
    begins: actions.initProvisionDeviceHandler(slug, deviceId),
    *work() {
      yield* setProvisioningInProgress({ slug, reqObj: { device_id: deviceId } });
      yield* put(underWay(deviceId));
    },
    succeeds: () => actions.provisionDeviceHandlerSuccess(),
    fails: ({ message }) => actions.provisionDeviceHandlerFailure(message),
  });
