/*
 * Sends the cloud requests of device set-up: a watcher takes each request action, a worker turns
 * it into an HTTP helper call, and a success or failure action answers it. The root saga binds
 * action types to workers, and workerFor builds those workers from short descriptions, so the
 * sequence of logging, calling and answering is written once. The outcome passes through answerTo
 * together with its request, because several requests may be under way at the same time. No state
 * is kept here between calls; the slug in the payload picks the organisation.
 */
import { all, call, put, takeEvery } from 'typed-redux-saga';
import { failureText, httpDelete, httpGet, httpPatch, httpPost, httpPut, safeSaga } from '@/core/http';
import { describeError } from '@/core/logging/describeError';
import type { StoreAction } from '@/core/reducer';
import {
  AttachDeviceActions as Attach,
  CreateDeviceActions as Create,
  DeprovisionDeviceActions as Deprovision,
  ProvisionDeviceActions as InProgress,
  RegisterDeviceSerialActions as Register,
  ReprovisionDeviceActions as Reprovision,
  RequestProvisionActions as RequestProvision,
  type Verification,
  ValidUnprovisionedDeviceActions as Verify,
} from './actions';
import { answerTo } from './answers';
import type { LinkedDevice } from './types';

/**
 * Handed to each request below, reads and writes alike. The limit is in milliseconds, so 30
 * seconds.
 */
const retry = { count: 3, timeoutMs: 30_000 };
const devices = (slug: string) => `orgs/${slug}/devices`;

interface CloudCall<R extends StoreAction, A> {
  /** As the log names it. */
  name: string;
  /** As the user reads it: "Error while ...". */
  activity: string;
  /**
   * Has to return a promise, since the worker waits for it and takes a rejection as the failure of
   * the whole call.
   */
  send: (request: R) => Promise<A>;
  onSuccess: (answer: A) => StoreAction;
  onFailure: (text: string) => StoreAction;
}

/** Keys of networks, one-time codes and places ride in these requests: the log tells only what was sent. */
const loggable = (request: StoreAction) => Object.keys((request as { payload?: object }).payload ?? {}).join(', ');

/**
 * The types follow from send, so an onSuccess that cannot take the answer of its own request does
 * not compile.
 */
const workerFor = <R extends StoreAction, A>({ name, activity, send, onSuccess, onFailure }: CloudCall<R, A>) => {
  function* worker(request: R) {
    console.debug(`${name} data: ${loggable(request)}`);
    // The worker pauses here until the promise settles. A rejection skips the success log and the
    // success action, and ends up in onError.
    const answer = yield* call(send, request);
    console.info(`${name} API success`);
    yield* put(answerTo(request, onSuccess(answer)));
  }
  // Gets the request besides the error, because a failure is tied to its request just as a success
  // is.
  function* onError(error: unknown, request: R) {
    console.error(`${name} API failure:`, describeError(error));
    // The activity becomes part of the text for the user: "creating the device" with the refusal
    // "Name is taken" reads "Error while creating the device: Name is taken."
    yield* put(answerTo(request, onFailure(failureText(error, activity))));
  }
  return safeSaga(worker, { onError });
};

/**
 * The action that a creator returns. Parameters typed as never[] let creators with different
 * argument lists fit.
 */
type Of<C extends (...args: never[]) => unknown> = ReturnType<C>;

const attachDeviceSaga = workerFor({
  name: 'attach device',
  activity: 'attaching the device',
  // Slug and device id only build the path, and data alone is the body: acme and 7 give PUT
  // orgs/acme/devices/7/attach-device.
  send: ({ payload: { slug, device_id, data } }: Of<typeof Attach.attachDevice>) =>
    httpPut<LinkedDevice>(`${devices(slug)}/${device_id}/attach-device`, data, retry),
  onSuccess: Attach.handleAttachDeviceSuccess,
  onFailure: Attach.handleAttachDeviceFailure,
});

const isValidUnprovisionDeviceSaga = workerFor({
  name: 'verify-unprovisioned device',
  activity: 'verifying if the device is unprovisioned',
  // The payload's serial_number travels as the query parameter device_serial, so 1001 gives
  // verify-unprovisioned?device_serial=1001.
  send: ({ payload: { slug, serial_number } }: Of<typeof Verify.checkIsValidUnprovisionDevice>) =>
    httpGet<Verification>(`${devices(slug)}/verify-unprovisioned`, { device_serial: serial_number }, retry),
  onSuccess: Verify.handleValidUnprovisionDeviceSuccess,
  onFailure: Verify.handleValidUnprovisionDeviceFailure,
});

const createDeviceSaga = workerFor({
  name: 'create device',
  activity: 'creating the device',
  // Posts to the collection itself, as there is no device id yet; the id comes with the answer.
  send: ({ payload: { slug, data } }: Of<typeof Create.createDevice>) =>
    httpPost<LinkedDevice>(devices(slug), data, retry),
  onSuccess: Create.handleCreateDeviceSuccess,
  onFailure: Create.handleCreateDeviceFailure,
});

const deprovisionDeviceSaga = workerFor({
  name: 'deprovision device',
  activity: 'de-provisioning the device',
  send: ({ payload: { slug, reqObj } }: Of<typeof Deprovision.deprovisionDevice>) =>
    httpDelete<unknown>(`${devices(slug)}/deprovision`, reqObj, retry),
  onSuccess: Deprovision.handleDeprovisionDeviceSuccess,
  onFailure: Deprovision.handleDeprovisionDeviceFailure,
});

const provisioningInProgressSaga = workerFor({
  name: 'set-prov-in-progress',
  activity: 'provisioning the device',
  send: ({ payload: { slug, reqObj } }: Of<typeof InProgress.provisioningInProgressApiCall>) =>
    httpPost<unknown>(`${devices(slug)}/set-prov-in-progress`, reqObj, retry),
  // The wrapper drops the body of the answer, as this success action carries nothing.
  onSuccess: () => InProgress.handleProvisioningInProgressSuccess(),
  onFailure: InProgress.handleProvisioningInProgressFailure,
});

const registerDeviceSaga = workerFor({
  name: 'register device',
  activity: 'registering the device',
  send: ({ payload: { slug, reqObj } }: Of<typeof Register.registerDevice>) =>
    httpPut<unknown>(`${devices(slug)}/register`, reqObj, retry),
  onSuccess: () => Register.handleRegisterDeviceSuccess(),
  onFailure: Register.handleRegisterDeviceFailure,
});

const reprovisionDeviceSaga = workerFor({
  name: 'reprovision',
  activity: 'replacing the device',
  send: ({ payload: { slug, data } }: Of<typeof Reprovision.reprovisionDevice>) =>
    httpPut<LinkedDevice>(`${devices(slug)}/reprovision`, data, retry),
  onSuccess: Reprovision.handleReprovisionDeviceSuccess,
  onFailure: Reprovision.handleReprovisionDeviceFailure,
});

const requestProvisionDeviceSaga = workerFor({
  name: 'request-provision',
  activity: 'requesting device provisioning',
  // The code is optional in the answer, so whoever handles the success action must expect it to be
  // absent.
  send: ({ payload: { slug, data } }: Of<typeof RequestProvision.requestProvisionDevice>) =>
    httpPatch<{ otp?: string }>(`${devices(slug)}/request-provision`, data, retry),
  onSuccess: RequestProvision.handleRequestProvisionDeviceSuccess,
  onFailure: RequestProvision.handleRequestProvisionDeviceFailure,
});

/**
 * takeEvery starts a new worker for each action and cancels none, so a second request of one kind
 * runs beside the first.
 */
export function* deviceProvisioningRootSaga() {
  yield* all([
    takeEvery(Attach.attachDevice.type, attachDeviceSaga),
    takeEvery(Verify.checkIsValidUnprovisionDevice.type, isValidUnprovisionDeviceSaga),
    takeEvery(Create.createDevice.type, createDeviceSaga),
    takeEvery(Deprovision.deprovisionDevice.type, deprovisionDeviceSaga),
    takeEvery(InProgress.provisioningInProgressApiCall.type, provisioningInProgressSaga),
    takeEvery(Register.registerDevice.type, registerDeviceSaga),
    takeEvery(Reprovision.reprovisionDevice.type, reprovisionDeviceSaga),
    takeEvery(RequestProvision.requestProvisionDevice.type, requestProvisionDeviceSaga),
  ]);
}
