// A full phone can't even note that a photo was sent, and so sends none. A file without contents that matter takes some
// room while there is any, and gives it back for such notes.
import { describeError } from '@/core/logging/describeError';
import { files } from '@/core/phone/files';

const path = `${files.folders.library}room_for_notes`;
const size = 512 * 1024;

/** Never fails: a phone that is full already has nothing to give. */
export const reserveRoom = async (): Promise<void> => {
  try {
    if (!(await files.exists(path))) await files.writeBytes(path, new Uint8Array(size));
  } catch (error) {
    console.warn('No room is kept for notes:', describeError(error));
  }
};

/** Engines say "database or disk is full", or "disk I/O error" where they can't even begin. */
const isFull = (error: unknown): boolean => /\bdisk\b/i.test((error as Error).message);

/** Once more if the phone was full. The room may have been given already, for another note that came at the same time. */
export const withRoom = async <T>(work: () => Promise<T>): Promise<T> => {
  try {
    return await work();
  } catch (error) {
    if (!isFull(error)) throw error;
    await files.remove(path);
    return work();
  }
};
