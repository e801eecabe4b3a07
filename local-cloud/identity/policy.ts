/*
 * Refuses passwords under eight characters, a missing one included, and returns the others.
 */
import { PoolRefusal } from './refusal';

export const checkPolicy = (password = ''): string => {
  if (password.length < 8)
    throw new PoolRefusal('InvalidPasswordException', 'Password did not conform with policy: Password not long enough');
  return password;
};
