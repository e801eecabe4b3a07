/** The ending after the last dot has letters, "_" and blanks only, two to five of them. */
const address = /^[\w.-]+@[\w.-]+\.[A-Za-z_ ]{2,5}$/;

export const emailRules = {
  required: { value: true, message: 'Email is required' },
  minLength: { value: 6, message: 'Minimum 6 characters are required' },
  maxLength: { value: 64, message: 'Maximum 64 characters are allowed' },
  pattern: { value: address, message: 'Enter a valid email address' },
};
