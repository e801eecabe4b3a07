// What names a sensor. Sensors nearby and links may say anything, and it ends up in the paths of files and requests.
const wholeNumber = /^[1-9]\d*$/;
const serialNumber = /^[A-Za-z0-9 :]+$/;

export const deviceIdOf = (id: unknown): number | undefined => {
  const text = typeof id === 'number' || typeof id === 'string' ? String(id) : '';
  return wholeNumber.test(text) && Number.isSafeInteger(Number(text)) ? Number(text) : undefined;
};

export const serialNumberOf = (serial: unknown): string | undefined =>
  typeof serial === 'string' && serialNumber.test(serial) ? serial : undefined;
