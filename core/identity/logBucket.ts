// Puts a log file where the support team reads it.
import { settings } from '@/core/config/settings';
import { getCredentials } from './credentials';
import { IdentityError } from './identityError';
import { sendSigned } from './signedRequest';

/**
 * The name is encoded as a whole: "a/b.txt" becomes "a%2Fb.txt" and stays one segment below
 * `public/`.
 */
export const uploadLog = async (uploadName: string, text: string): Promise<void> => {
  const response = await sendSigned(
    {
      method: 'PUT',
      url: `${settings.LOG_BUCKET_ENDPOINT}/${settings.LOG_BUCKET}/public/${encodeURIComponent(uploadName)}`,
      service: 's3',
      region: settings.AUTH_REGION,
      body: text,
      isBodyUnsigned: true,
      headers: { 'Content-Type': 'text/plain' },
    },
    await getCredentials(),
  );
  // Only an answer that isn't ok becomes `LogRefused`; failures of the credentials or of the
  // sending pass through as they are.
  if (!response.ok) throw new IdentityError('LogRefused', `The log bucket answered ${response.status}`);
};
