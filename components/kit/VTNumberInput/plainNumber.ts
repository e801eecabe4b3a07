import { readDecimalMark } from '@/core/phone/decimalMark';

const thousandsByComma = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;
const thousandsByPoint = /^-?[1-9]\d{0,2}(\.\d{3})+,\d*$/;

/** What was typed, with a point for the decimals and nothing between the thousands. */
export const plainNumber = (typed: string): string => {
  if (!typed.includes(',')) return typed;
  // Where both marks stand in a number, the last one parts the decimals, whatever is usual on this phone.
  if (thousandsByPoint.test(typed)) return typed.replaceAll('.', '').replace(',', '.');
  const isGrouped = thousandsByComma.test(typed) && (typed.includes('.') || readDecimalMark() === '.');
  return typed.replaceAll(',', isGrouped ? '' : '.');
};
