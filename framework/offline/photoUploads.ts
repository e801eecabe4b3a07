// How far the uploads of photos have come.
import { type DeviceQuery, isOneOf, joinConditions, marks, ofDevice } from './conditions';
import { changeOfflineData } from './database';
import { DeviceTableKeys as Devices, PhotosTableKeys as Photos } from './tableKeys';
import { type OfflinePhotoUploadStatus, waitingPhotoStatuses } from './vocabulary';

const { TABLE_NAME, DEVICE_PHOTOS_PK_ID, DEVICE_PK_ID, STATUS, FAILURE_RETRY_COUNT } = Photos;

/**
 * By their keys: a photo taken while an older one of its place was sent must still go. What has arrived is never sent
 * again, whatever fails afterwards.
 */
export const updatePhotosStatus = async (keys: readonly number[], status: OfflinePhotoUploadStatus): Promise<void> => {
  const isDone = status === 'COMPLETED';
  const statement = `UPDATE ${TABLE_NAME}
    SET ${STATUS} = CASE WHEN ${STATUS} = 'ARRIVED' AND ? THEN ${STATUS} ELSE ? END,
      ${FAILURE_RETRY_COUNT} = ${FAILURE_RETRY_COUNT} + ?
    WHERE ${DEVICE_PHOTOS_PK_ID} IN (${marks(keys)})`;
  console.info('queryToUpdatePhotosStatus: ', statement);
  await changeOfflineData(statement, [Number(!isDone), status, Number(!isDone), ...keys], {
    failure: 'db error updatePhotosStatus: ',
  });
};

/** Leaves photos of a sensor's settings to the queue: these, or all that an ended app was sending. */
export const releasePhotos = async (keys?: readonly number[]): Promise<void> => {
  const { where, values } = joinConditions([
    isOneOf(STATUS, ['SENDING']),
    ...(keys ? [isOneOf(DEVICE_PHOTOS_PK_ID, keys)] : []),
  ]);
  await changeOfflineData(`UPDATE ${TABLE_NAME} SET ${STATUS} = 'INIT' WHERE ${where}`, values, {
    failure: 'db error releasePhotos: ',
  });
};

/** A photo that the cloud has refused so often rests. */
const mostTries = 3;

/** Photos that the cloud has refused too often are tried again: those of one sensor or all. */
export const renewTries = async (device: DeviceQuery = {}, tries = mostTries): Promise<void> => {
  const { where, values } = joinConditions([isOneOf(STATUS, waitingPhotoStatuses), ...ofDevice(device)]);
  await changeOfflineData(
    `UPDATE ${TABLE_NAME} SET ${FAILURE_RETRY_COUNT} = ? WHERE ${FAILURE_RETRY_COUNT} > ? AND ${DEVICE_PHOTOS_PK_ID} IN
       (SELECT ${DEVICE_PHOTOS_PK_ID} FROM ${TABLE_NAME} JOIN ${Devices.TABLE_NAME} USING (${DEVICE_PK_ID}) WHERE ${where})`,
    [mostTries - tries, mostTries - tries, ...values],
    { failure: 'db error renewTries: ' },
  );
};
