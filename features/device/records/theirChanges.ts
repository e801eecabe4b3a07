/** Follows the notice of a save when somebody else had just changed the very same thing. */
export const replacedTheirs = 'It replaced what somebody else had changed meanwhile.';

export const savedWords = (text: string, isContested: boolean): string =>
  isContested ? `${text.replace(/!$/, '.')} ${replacedTheirs}` : text;
