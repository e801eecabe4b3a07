/*
 * Checks, with a table of stored values, that somebody counts as signed in only if a last user is
 * named and an organisation is marked as present.
 */
import { settings } from '../config/settings';
import { keyValue } from '@/core/phone/keyValue';
import { getIsUserLoggedIn } from './getIsUserLoggedIn';

const lastUser = `@VTAWSStorage:CognitoIdentityServiceProvider.${settings.AUTH_USER_POOL_WEB_CLIENT}.LastAuthUser`;

it.each([
  ['somebody with an organisation', { [lastUser]: 'ada', IS_ORG_PRESENT: 'true' }, true],
  ['somebody without an organisation', { [lastUser]: 'ada', IS_ORG_PRESENT: 'false' }, false],
  ['nobody, after a log-out', { IS_ORG_PRESENT: 'true' }, false],
  ['an emptied record', { [lastUser]: '', IS_ORG_PRESENT: 'true' }, false],
  ['a phone that nobody signed in on', {}, false],
])('finds %s', async (_, stored: Record<string, string>, expected) => {
  // The cases share one store, so what the case before has left must go first.
  await keyValue.multiRemove([lastUser, 'IS_ORG_PRESENT']);
  for (const [key, value] of Object.entries(stored)) await keyValue.setItem(key, value);
  expect(await getIsUserLoggedIn()).toBe(expected);
});
