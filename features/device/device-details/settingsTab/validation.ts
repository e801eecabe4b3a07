// What a sensor may be called.
import type { FormRules } from '@/components/kit/VTTextInput/VTTextInput';

// Lookbehind is missing in some phones' engines, so the last character is asked for by itself.
const plainText = /^(?! )[A-Za-z0-9 _,-]{0,63}[A-Za-z0-9_,-]$/;

const rulesFor = (what: string): FormRules => ({
  minLength: { value: 1, message: 'Minimum 1 character is required' },
  maxLength: { value: 64, message: 'Maximum 64 characters are allowed' },
  pattern: { value: plainText, message: `Enter a valid device ${what}` },
});

export const validation = {
  name: { required: 'Device Name is required', ...rulesFor('name') },
  description: rulesFor('description'),
};
