// What still waits for its upload. Whether anything does is also noted outside the database, so that the next account can
// be told without a look into it.
import { keyCapturesWaitPrefix } from '@/core/config/storageKeys';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import type { SqlRunner } from '@/core/phone/sql';
import { isOneOf } from './conditions';
import {
  DeviceBatteryReplacementTableKeys as Batteries,
  LocationTableKeys as Locations,
  OrientationTableKeys as Orientations,
  PhotosTableKeys as Photos,
  TakenPhotosTableKeys as Taken,
} from './tableKeys';
import { unsentPhotoStatuses } from './vocabulary';

interface WaitingCaptures {
  hasPhotos: boolean;
  /** All of them stood on a field screen that was left: the user goes on with them, or nobody does. */
  areOnlyTaken: boolean;
  hasOthers: boolean;
}

export const findWaiting = async (runner: SqlRunner): Promise<WaitingCaptures> => {
  const [waiting, ...statuses] = isOneOf(Photos.STATUS, unsentPhotoStatuses);
  const hasRows = [Locations, Orientations, Batteries].map(({ TABLE_NAME }) => `EXISTS (SELECT 1 FROM ${TABLE_NAME})`);
  const [row] = await runner.all<{ unsent: number; taken: number; others: number }>(
    `SELECT EXISTS (SELECT 1 FROM ${Photos.TABLE_NAME} WHERE ${waiting}) AS unsent,
       EXISTS (SELECT 1 FROM ${Taken.TABLE_NAME}) AS taken, ${hasRows.join(' OR ')} AS others`,
    statuses,
  );
  const [unsent, taken, hasOthers] = [row?.unsent === 1, row?.taken === 1, row?.others === 1];
  return { hasPhotos: unsent || taken, areOnlyTaken: taken && !unsent, hasOthers };
};

const noted = new Map<string, boolean>();

/** Never fails: the next change tries again. */
export const noteWaiting = async (account: string, runner: SqlRunner): Promise<void> => {
  try {
    const { hasPhotos, hasOthers } = await findWaiting(runner);
    const areWaiting = hasPhotos || hasOthers;
    if (noted.get(account) === areWaiting) return;
    noted.set(account, areWaiting);
    await keyValue.setItem(keyCapturesWaitPrefix + account, String(areWaiting));
  } catch (error) {
    noted.delete(account);
    console.warn('Not noted whether captures wait:', describeError(error));
  }
};
