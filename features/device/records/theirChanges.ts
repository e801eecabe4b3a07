/** What the user reads after a save, also when somebody else had just changed the very same thing. */
export const savedWords = (text: string, isReplaced: boolean): string =>
  isReplaced ? `${text.replace(/[.!]?$/, '.')} It replaced what somebody else had changed meanwhile.` : text;
