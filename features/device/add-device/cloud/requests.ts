// What a set-up asks of the device service. Each call returns the answer or ends its step.
import { call } from 'typed-redux-saga';
import { flag, id, recordOf, text } from '@/core/api/shape';
import { isSilence } from '@/core/api/failures';
import { formattedErrorMessage } from '@/core/utils/errors';
import { failureText } from '@/core/utils/serverMessage';
import { httpDelete, httpGet, httpPatch, httpPost, httpPut } from '@/core/api/verbs';
import { describeError } from '@/core/logging/describeError';
import type { StoreAction } from '@/core/reducer';
import { SetUpFailure, step } from '../step';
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
import type { LinkedDevice } from './types';

/**
 * Shared by all calls below; the time limit of 30_000 ms is half a minute.
 */
const retry = { count: 3, timeoutMs: 30_000 };
/**
 * 'acme' gives 'orgs/acme/devices', to which the calls append their own ending.
 */
const devices = (slug: string) => `orgs/${slug}/devices`;

/** Installers often stand where there is no network: that is no matter for the support. */
const reason = (error: unknown, activity: string) =>
  isSilence(error)
    ? formattedErrorMessage('the cloud could not be reached, check your network connection', 'unknown error', activity)
    : failureText(error, activity);

/**
 * P is the payload of the request and A the answer once `send` has shaped it. Both are inferred
 * from `send`, which is why its parameter is annotated in each call below.
 */
interface CloudCall<P extends object, A> {
  /** Name of the request in the log. */
  name: string;
  /** What was being done, for the message "Error while ...". */
  activity: string;
  /**
   * Builds the action that announces the request, from the same payload that `send` gets.
   */
  begins: (request: P) => StoreAction;
  send: (request: P) => Promise<A>;
  succeeds: (answer: A) => StoreAction;
  fails: (text: string) => StoreAction;
}

/**
 * The outer call fixes the recipe once; the inner one makes a new step for each request. The
 * actions are only built here: `step` gets them together with the work.
 */
const cloudCall =
  <P extends object, A>({ name, activity, begins, send, succeeds, fails }: CloudCall<P, A>) =>
  (request: P) =>
    step({
      begins: begins(request),
      // For a request of slug and data, the attach call logs "attach device data: slug, data" and
      // no values.
      *work() {
        // Keys of networks, one-time codes and places ride in these requests: the log tells only what was sent.
        console.debug(`${name} data: ${Object.keys(request).join(', ')}`);
        try {
          const answer = yield* call(send, request);
          console.info(`${name} API success`);
          return answer;
        } catch (error) {
          // Logged before the error is replaced, since only its text goes on from here.
          console.error(`${name} API failure:`, describeError(error));
          // Whatever went wrong leaves as a `SetUpFailure` with a readable message: the network
          // hint if the cloud was silent, else the text that `failureText` finds.
          throw new SetUpFailure(reason(error, activity));
        }
      },
      succeeds,
      // Takes the message made above, so the failure action carries the same text the step ended
      // with.
      fails: ({ message }) => fails(message),
    });

/**
 * Reads the payload type off a creator, so a changed action shows up as a type error in its
 * `send`. `never` as the parameter lets creators with any payload fit.
 */
type RequestOf<C extends (payload: never) => unknown> = Parameters<C>[0];

/**
 * Answers arrive as `unknown`; the fields named here are the ones declared for a linked device.
 */
const toLinkedDevice = (answer: unknown) => recordOf<LinkedDevice>(answer, { id, org_uuid: text });
const toVerification = (answer: unknown) =>
  recordOf<Verification>(answer, { is_registered: flag, is_provisioned: flag });
/**
 * The code is described by `id`, like a device id, and not by `text`.
 */
const toCode = (answer: unknown) => recordOf<{ otp?: string }>(answer, { otp: id });

export const attachDevice = cloudCall({
  name: 'attach device',
  activity: 'attaching the device',
  begins: Attach.attachDevice,
  // Device 7 of 'acme' is put to 'orgs/acme/devices/7/attach-device'; slug and id are used up by
  // the path.
  send: ({ slug, device_id, data }: RequestOf<typeof Attach.attachDevice>) =>
    httpPut(`${devices(slug)}/${device_id}/attach-device`, data, retry).then(toLinkedDevice),
  succeeds: Attach.handleAttachDeviceSuccess,
  fails: Attach.handleAttachDeviceFailure,
});

export const verifyUnprovisioned = cloudCall({
  name: 'verify-unprovisioned device',
  activity: 'verifying if the device is unprovisioned',
  begins: Verify.checkIsValidUnprovisionDevice,
  // The service expects the serial number under `device_serial`, so it is renamed on the way.
  send: ({ slug, serial_number }: RequestOf<typeof Verify.checkIsValidUnprovisionDevice>) =>
    httpGet(`${devices(slug)}/verify-unprovisioned`, { device_serial: serial_number }, retry).then(toVerification),
  succeeds: Verify.handleValidUnprovisionDeviceSuccess,
  fails: Verify.handleValidUnprovisionDeviceFailure,
});

export const createDevice = cloudCall({
  name: 'create device',
  activity: 'creating the device',
  begins: Create.createDevice,
  // Posts to the collection itself, as the new device has no id yet.
  send: ({ slug, data }: RequestOf<typeof Create.createDevice>) =>
    httpPost(devices(slug), data, retry).then(toLinkedDevice),
  succeeds: Create.handleCreateDeviceSuccess,
  fails: Create.handleCreateDeviceFailure,
});

export const deprovisionDevice = cloudCall({
  name: 'deprovision device',
  activity: 'de-provisioning the device',
  begins: Deprovision.deprovisionDevice,
  // The answer isn't shaped here; it goes into the success action as it came.
  send: ({ slug, reqObj }: RequestOf<typeof Deprovision.deprovisionDevice>) =>
    httpDelete(`${devices(slug)}/deprovision`, reqObj, retry),
  succeeds: Deprovision.handleDeprovisionDeviceSuccess,
  fails: Deprovision.handleDeprovisionDeviceFailure,
});

export const setProvisioningInProgress = cloudCall({
  name: 'set-prov-in-progress',
  activity: 'provisioning the device',
  begins: InProgress.provisioningInProgressApiCall,
  send: ({ slug, reqObj }: RequestOf<typeof InProgress.provisioningInProgressApiCall>) =>
    httpPost(`${devices(slug)}/set-prov-in-progress`, reqObj, retry),
  // The wrapper drops the service's answer, because this action has no place for one.
  succeeds: () => InProgress.handleProvisioningInProgressSuccess(),
  fails: InProgress.handleProvisioningInProgressFailure,
});

export const registerDevice = cloudCall({
  name: 'register device',
  activity: 'registering the device',
  begins: Register.registerDevice,
  send: ({ slug, reqObj }: RequestOf<typeof Register.registerDevice>) =>
    httpPut(`${devices(slug)}/register`, reqObj, retry),
  succeeds: () => Register.handleRegisterDeviceSuccess(),
  fails: Register.handleRegisterDeviceFailure,
});

export const reprovisionDevice = cloudCall({
  name: 'reprovision',
  activity: 'replacing the device',
  begins: Reprovision.reprovisionDevice,
  // The path is the same for every device of an organisation; the id inside `data` tells which one
  // gets the new unit.
  send: ({ slug, data }: RequestOf<typeof Reprovision.reprovisionDevice>) =>
    httpPut(`${devices(slug)}/reprovision`, data, retry).then(toLinkedDevice),
  succeeds: Reprovision.handleReprovisionDeviceSuccess,
  fails: Reprovision.handleReprovisionDeviceFailure,
});

export const requestProvision = cloudCall({
  name: 'request-provision',
  activity: 'requesting device provisioning',
  begins: RequestProvision.requestProvisionDevice,
  // `toCode` keeps the one-time code in the answer, which the success action then carries to
  // whoever asked.
  send: ({ slug, data }: RequestOf<typeof RequestProvision.requestProvisionDevice>) =>
    httpPatch(`${devices(slug)}/request-provision`, data, retry).then(toCode),
  succeeds: RequestProvision.handleRequestProvisionDeviceSuccess,
  fails: RequestProvision.handleRequestProvisionDeviceFailure,
});
