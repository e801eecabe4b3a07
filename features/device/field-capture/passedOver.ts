// What the cloud couldn't take is passed over, so that the rest goes on, until the phone comes online again.

/** Keys of rows. They are never given twice. */
export const passedOver = {
  orientations: new Set<number>(),
  locations: new Set<number>(),
  batteries: new Set<number>(),
};

export const giveSecondChance = (): void => Object.values(passedOver).forEach(keys => keys.clear());
