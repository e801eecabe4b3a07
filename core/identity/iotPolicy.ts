// Lets the signed-in user subscribe at the broker.
import { RequestError } from '@/core/api/requestError';
import { settings } from '@/core/config/settings';
import { keyPolicyHolder } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import { getCredentials, type IdentityCredentials } from './credentials';
import { sendSigned } from './signedRequest';
import { lastUser } from './storedSession';

/**
 * Whatever keeps a request from being sent and answered ends up here, as an error without a
 * status. A refusal that did arrive carries one.
 */
const unanswered = (): never => {
  throw new RequestError('Network Error');
};

const manage = async <T>(method: string, path: string, credentials: IdentityCredentials, body?: object): Promise<T> => {
  const response = await sendSigned(
    {
      method,
      url: `${settings.IOT_ENDPOINT}${path}`,
      service: 'iot',
      region: settings.AUTH_REGION,
      body: body && JSON.stringify(body),
      headers: body && { 'Content-Type': 'application/json' },
    },
    credentials,
  ).catch(unanswered);
  // The body of a refusal isn't read: callers get the status and an empty `data`.
  if (!response.ok)
    throw new RequestError(`IoT management answered ${response.status}`, { status: response.status, data: {} });
  // An answer without readable JSON counts as an empty object, so a PUT that returns no body still
  // succeeds.
  return (await response.json().catch(() => ({}))) as T;
};

const attach = (credentials: IdentityCredentials): Promise<unknown> =>
  manage('PUT', `/target-policies/${encodeURIComponent(settings.IOT_POLICY_NAME)}`, credentials, {
    target: credentials.identityId,
  });

/**
 * An answer that names no list at all counts as attached; an empty list counts as not attached.
 */
const isAttached = async (credentials: IdentityCredentials): Promise<boolean> => {
  const path = `/attached-policies/${encodeURIComponent(credentials.identityId)}`;
  const { policies } = await manage<{ policies?: { policyName: string }[] }>('POST', path, credentials);
  return !policies || policies.some(({ policyName }) => policyName === settings.IOT_POLICY_NAME);
};

/**
 * Attaches, looks once, and attaches a second time if the policy isn't listed. The second attempt
 * isn't checked; only a failing request rejects.
 */
export const attachIoTPolicy = async (): Promise<void> => {
  // By the end somebody else may be in, who has none yet.
  const account = lastUser() ?? '';
  // All requests below use these same credentials, so the check asks about the identity that was
  // just given the policy.
  const credentials = await getCredentials();
  await attach(credentials);
  if (!(await isAttached(credentials))) await attach(credentials);
  // Written last, so a failed attachment leaves no holder behind. If this write fails, the next
  // start finds another name and attaches again.
  await keyValue.setItem(keyPolicyHolder, account).catch(() => undefined);
};

/** For starts of the app: the cloud keeps the policy, and takes few such requests from all phones together. */
export const attachMissingIoTPolicy = async (): Promise<void> => {
  if ((await keyValue.getItem(keyPolicyHolder)) !== lastUser()) await attachIoTPolicy();
};
