// Lets the signed-in user subscribe at the broker.
import { settings } from '@/core/config/settings';
import { getCredentials, type IdentityCredentials } from './credentials';
import { IdentityError } from './identityError';
import { sendSigned } from './signedRequest';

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
  );
  if (!response.ok) throw new IdentityError('IoTRefusal', `IoT management answered ${response.status}`);
  return (await response.json().catch(() => ({}))) as T;
};

const attach = (credentials: IdentityCredentials): Promise<unknown> =>
  manage('PUT', `/target-policies/${encodeURIComponent(settings.IOT_POLICY_NAME)}`, credentials, {
    target: credentials.identityId,
  });

const isAttached = async (credentials: IdentityCredentials): Promise<boolean> => {
  const path = `/attached-policies/${encodeURIComponent(credentials.identityId)}`;
  const { policies } = await manage<{ policies?: { policyName: string }[] }>('POST', path, credentials);
  return !policies || policies.some(({ policyName }) => policyName === settings.IOT_POLICY_NAME);
};

export const attachIoTPolicy = async (): Promise<void> => {
  const credentials = await getCredentials();
  await attach(credentials);
  if (!(await isAttached(credentials))) await attach(credentials);
};
