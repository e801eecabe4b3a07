import type { FieldValues, UseFormWatch } from 'react-hook-form';

const lengthMessage = 'Password should be between 8 to 64 characters long';

export const passwordRules = {
  required: 'Password is required',
  minLength: { value: 8, message: lengthMessage },
  maxLength: { value: 64, message: lengthMessage },
};

/** Compared with what the first field holds at that moment. */
export const retypeRules = (watch: UseFormWatch<FieldValues>) => ({
  validate: (text: string) => text === watch('password') || 'Passwords must match',
});
