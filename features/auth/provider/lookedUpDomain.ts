// The domain that the provider slice's answer belongs to: an invitation may be for another one.
let lookedUp = '';

const normal = (domain: string): string => domain.trim().toLowerCase();

export const noteLookedUpDomain = (domain: string): void => {
  lookedUp = normal(domain);
};

export const isLookedUpDomain = (domain: string): boolean => lookedUp === normal(domain);
