// The domain that the provider slice's answer belongs to: an invitation may be for another one.
let lookedUp = '';

export const noteLookedUpDomain = (domain: string): void => {
  lookedUp = domain;
};

export const lookedUpDomain = (): string => lookedUp;
