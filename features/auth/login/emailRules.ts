/*
 * Pairs each check on an email address, from presence through length to pattern, with its own
 * message.
 */
import { signInEmailPattern } from '@/core/utils/emails';

export const emailRules = {
  required: { value: true, message: 'Email is required' },
  minLength: { value: 6, message: 'Minimum 6 characters are required' },
  maxLength: { value: 64, message: 'Maximum 64 characters are allowed' },
  pattern: { value: signInEmailPattern, message: 'Enter a valid email address' },
};
