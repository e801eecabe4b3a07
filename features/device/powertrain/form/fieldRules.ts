// What may stand in the fields of a powertrain, and what users read where it may not.
import type { PowertrainFormField, PowertrainState } from './state';

export type RangeEnd = 'rpmMin' | 'rpmMax';
type RangeErrors = Partial<Record<RangeEnd, string>>;

export const field = <T>(value: T | undefined, error?: string): PowertrainFormField<T> =>
  error ? { value, error } : { value };

export const withoutError = <T>({ value }: PowertrainFormField<T>): PowertrainFormField<T> => ({ value });

const isNoNumber = (text: string) => Number.isNaN(Number(text));

const emptyEnd = { rpmMin: 'Enter RPM Min', rpmMax: 'Enter RPM Max' };
const crossed = {
  rpmMin: 'RPM Min should be less than Rpm Max',
  rpmMax: 'RPM Max should be greater than Rpm Min',
};

const errorOfText = (text: string, end: RangeEnd): string | undefined => {
  if (text === '') return emptyEnd[end];
  if (isNoNumber(text)) return 'Enter a valid number';
  return text === '0' ? 'RPM can"t be zero' : undefined;
};

/** Checks the new text at one end of the range, and returns the errors of both ends. */
export const validateRpmError = (form: PowertrainState, text: string, end: RangeEnd): RangeErrors => {
  const other = end === 'rpmMin' ? 'rpmMax' : 'rpmMin';
  const error = errorOfText(text, end);
  if (error) return { [end]: error, [other]: form[other].error };
  const otherText = form[other].value ?? '';
  if (otherText === '') return {};
  const [min, max] = end === 'rpmMin' ? [text, otherText] : [otherText, text];
  return Number(min) >= Number(max) ? crossed : {};
};

export const defaultCPMError = (text: string): string | undefined => {
  if (text === '') return 'Enter CPM value';
  return isNoNumber(text) ? 'Enter Number' : undefined;
};

/** Whether the id names something. "None" is null, 0 in a field that nobody filled in, and -1 in older records. */
export const isSource = (id: number | null | undefined): id is number => id != null && id !== 0 && id !== -1;
