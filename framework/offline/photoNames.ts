// Under which names photos that were kept here may lie in the cloud. They go with the rows of their photos.
import type { SqlRunner, SqlValue } from '@/core/phone/sql';
import { whereDevice } from './conditions';
import { changeTogether, runOfflineDBQuery } from './database';
import { PhotosTableKeys as Photos, PredecessorTableKeys as Predecessors } from './tableKeys';
import { OfflinePhotoUploadStatus } from './vocabulary';

const { TABLE_NAME, DEVICE_PHOTOS_PK_ID, TYPE, STATUS } = Photos;

export const addPredecessors = async (runner: SqlRunner, key: number, names: readonly string[]): Promise<void> => {
  for (const name of new Set(names))
    await runner.run(
      `INSERT INTO ${Predecessors.TABLE_NAME} (${Predecessors.DEVICE_PHOTOS_PK_ID}, ${Predecessors.CLOUD_NAME})
       SELECT ?, ? EXCEPT SELECT * FROM ${Predecessors.TABLE_NAME}`,
      [key, name],
    );
};

/** All names under which photos that were kept here may lie in the cloud. */
export const readCloudNames = async (): Promise<string[]> => {
  const rows = await runOfflineDBQuery<{ name: string }>(
    `SELECT DISTINCT ${Predecessors.CLOUD_NAME} AS name FROM ${Predecessors.TABLE_NAME}`,
  );
  return rows.map(({ name }) => name);
};

/** What earlier photos of this place may have left in the cloud. Photos that were sent completely stay there. */
export const readLeftovers = (runner: SqlRunner, values: SqlValue[]): Promise<{ name: string }[]> =>
  runner.all(
    `SELECT ${Predecessors.CLOUD_NAME} AS name FROM ${Predecessors.TABLE_NAME} JOIN ${TABLE_NAME}
     USING (${DEVICE_PHOTOS_PK_ID})
     WHERE ${whereDevice} AND ${TYPE} = ? AND ${STATUS} <> '${OfflinePhotoUploadStatus.COMPLETED}'`,
    values,
  );

/** Before each try. False when this photo has gone meanwhile, or another one has taken its place: it must not go now. */
export const notePredecessors = (key: number, names: readonly string[]): Promise<boolean> =>
  changeTogether(async runner => {
    const isUnsent = `${DEVICE_PHOTOS_PK_ID} = ? AND ${STATUS} <> '${OfflinePhotoUploadStatus.COMPLETED}'`;
    const rows = await runner.all(`SELECT 1 FROM ${TABLE_NAME} WHERE ${isUnsent}`, [key]);
    if (rows.length > 0) await addPredecessors(runner, key, names);
    return rows.length > 0;
  }, 'db error notePredecessors: ');

const forgetName = (runner: SqlRunner, key: number, name: string) =>
  runner.run(
    `DELETE FROM ${Predecessors.TABLE_NAME}
     WHERE ${Predecessors.DEVICE_PHOTOS_PK_ID} = ? AND ${Predecessors.CLOUD_NAME} = ?`,
    [key, name],
  );

/** What its row names from now on is only what it replaces. */
export const notePhotoArrived = (key: number, ownName: string): Promise<void> =>
  changeTogether(async runner => {
    await runner.run(`UPDATE ${TABLE_NAME} SET ${STATUS} = ? WHERE ${DEVICE_PHOTOS_PK_ID} = ?`, [
      OfflinePhotoUploadStatus.ARRIVED,
      key,
    ]);
    await forgetName(runner, key, ownName);
  }, 'db error notePhotoArrived: ');

/** The cloud has refused the photo under this name: a photo that is tried for days would collect thousands. */
export const forgetRefusedName = async (key: number, name: string): Promise<void> => {
  await changeTogether(runner => forgetName(runner, key, name), 'db error forgetRefusedName: ');
};
