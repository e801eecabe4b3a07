// What the cloud has refused is skipped for some minutes or until the phone comes online again, so that the queues can go
// on with the rest. Photos count their tries in their rows.
import { renewTries } from '@/framework/offline/photoUploads';

/** Keys of rows. An account uses none again; others have the same ones, but each stay begins with a second chance. */
export const passedOver = {
  orientations: new Set<number>(),
  locations: new Set<number>(),
  batteries: new Set<number>(),
};

export const giveSecondChance = async (): Promise<void> => {
  Object.values(passedOver).forEach(keys => keys.clear());
  await renewTries();
};
