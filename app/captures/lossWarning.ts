// What a log-out would lose of what was captured without network.
import { VTBugsnag } from '@/core/logging/bugsnag';
import { readWaitingCaptures } from '@/framework/offline/cleanup';

const pendingQuestion = (what: 'Photos' | 'Data') =>
  `${what} saved in offline are still pending to be uploaded, do you still want to logout? A logout deletes them.`;

const leftQuestion =
  'Photos that were taken, but not saved for a sensor yet, go with a logout. "Add / Replace Photos" or the set-up of ' +
  'their sensor can still use them. Do you still want to logout?';

/** The question to ask first; nothing when the log-out loses nothing. */
export const readLossWarning = async (isUploading: boolean): Promise<string | undefined> => {
  if (isUploading) return pendingQuestion('Photos');
  try {
    const { hasPhotos, areOnlyTaken, hasOthers } = await readWaitingCaptures();
    if (hasPhotos && !areOnlyTaken) return pendingQuestion('Photos');
    if (hasOthers) return pendingQuestion('Data');
    return areOnlyTaken ? leftQuestion : undefined;
  } catch (error) {
    VTBugsnag.notify('What waits for upload could not be read before the log-out', error);
    return undefined;
  }
};
