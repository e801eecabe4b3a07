// An id that only has to differ, not to be secret: the plain random source serves.
const digit = (from: number, to: number): string => (from + Math.floor(Math.random() * (to - from + 1))).toString(16);

export const uuidv4 = (): string =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, letter => (letter === 'x' ? digit(0, 15) : digit(8, 11)));
