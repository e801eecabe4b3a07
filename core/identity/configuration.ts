// What the identity client is configured with; nothing can be asked of it before.
import { settings } from '@/core/config/settings';
import { callAwsJson } from './awsJson';
import { IdentityError } from './identityError';
import type { AuthConfiguration } from './types';
import { VTAWSStorage } from './VTAWSStorage';

interface IdentityConfiguration extends AuthConfiguration {
  identityPoolId: string;
  region: string;
  userPoolId: string;
  userPoolWebClientId: string;
  storage: typeof VTAWSStorage;
}

let current: IdentityConfiguration | undefined;

/** An organisation's record may set anything but where its users are signed in. */
export const configureIdentity = (record: AuthConfiguration | null | undefined): void => {
  current = {
    ...record,
    identityPoolId: settings.IDENTITY_POOL_ID,
    region: settings.AUTH_REGION,
    userPoolId: settings.AUTH_USER_POOL_ID,
    userPoolWebClientId: settings.AUTH_USER_POOL_WEB_CLIENT,
    storage: VTAWSStorage,
  };
};

export const isConfigured = (): boolean => current !== undefined;

export const configuration = (): IdentityConfiguration => {
  if (!current) throw new IdentityError('NotConfigured', 'The identity client is not configured');
  return current;
};

export const callUserPool = <T>(operation: string, body: object): Promise<T> =>
  callAwsJson<T>(settings.USER_POOL_ENDPOINT, `AWSCognitoIdentityProviderService.${operation}`, body);

/** For the operations that name the app; those that carry a user's token refuse the field. */
export const callUserPoolAsClient = <T>(operation: string, body: object): Promise<T> =>
  callUserPool<T>(operation, { ClientId: configuration().userPoolWebClientId, ...body });
