// What the cloud couldn't take is passed over, so that the rest goes on, until the phone comes online again.
import { retryFailedOrientations } from '@/framework/offline/orientations';

/** Keys of rows. They are never given twice. */
export const passedOver = { locations: new Set<number>(), batteries: new Set<number>() };

export const giveSecondChance = (): Promise<void> => {
  passedOver.locations.clear();
  passedOver.batteries.clear();
  return retryFailedOrientations();
};
