// What helps when a file or a record could not be kept. Phones word the reason in their own language, or in none.
import { files } from '@/core/phone/files';

/** A photo of the camera takes some megabytes before it is made small. */
const neededBytes = 30e6;

/** A sentence to end a message with. */
export const whatToDo = (otherwise = 'Please try again.'): string =>
  files.freeRoom() < neededBytes ? 'The phone is full: free some space on it, then try again.' : otherwise;
