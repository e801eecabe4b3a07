import { readDecimalMark } from '@/core/phone/decimalMark';

const thousandsByComma = /^-?[1-9]\d{0,2}(,\d{3})+(\.\d*)?$/;
const thousandsByPoint = /^-?[1-9]\d{0,2}(\.\d{3})+,\d*$/;

/** As other programs and languages write them: no keypad has these signs, but a pasted number may. */
const thousandsApart = /^-?[1-9]\d{0,2}([\s'\u2019]\d{3})+([.,]\d*)?$/;

/** What was typed, with a point for the decimals and nothing between the thousands. */
export const plainNumber = (given: string): string => {
  const typed = thousandsApart.test(given) ? given.replace(/[\s'\u2019]/g, '') : given;
  if (!typed.includes(',')) return typed;
  // Where both marks stand in a number, the last one parts the decimals, whatever is usual on this phone.
  if (thousandsByPoint.test(typed)) return typed.replaceAll('.', '').replace(',', '.');
  const isGrouped = thousandsByComma.test(typed) && (typed.includes('.') || readDecimalMark() === '.');
  return typed.replaceAll(',', isGrouped ? '' : '.');
};
