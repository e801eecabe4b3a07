// The rows of photos that wait for their upload. A row's type names the photo's place: "install", "additional_photo_1".
import type { SqlValue } from '@/core/phone/sql';
import { files } from '@/core/phone/files';
import { type Condition, type DeviceQuery, isOneOf, joinConditions, marks, ofDevice } from './conditions';
import { changeOfflineData, runOfflineDBQuery } from './database';
import { deleteDeviceWithoutCaptures, type DeviceId, whereDevice } from './devices';
import { currentPhotoPath } from './photoFolder';
import { replaceCapture } from './replaceCapture';
import { DeviceTableKeys as Devices, PhotoAttemptTableKeys as Attempts, PhotosTableKeys as Photos } from './tableKeys';
import { type OfflineDevicePriority, OfflinePhotoUploadStatus } from './vocabulary';

const { TABLE_NAME, DEVICE_PHOTOS_PK_ID, DEVICE_PK_ID, TYPE, PATH, STATUS, FAILURE_RETRY_COUNT } = Photos;

type ByType<T> = Partial<Record<string, T>>;

/** The waiting photos of one sensor, by their types. */
export interface UploadOfflinePhotosProps {
  slug: string;
  deviceId: number;
  orgUUID: string;
  deviceSerialNumber: string;
  priority: OfflineDevicePriority;
  dbPhotoTypeWithURI: ByType<string>;
  dbPhotoTypeWithStatus: ByType<OfflinePhotoUploadStatus>;
  dbPhotoTypeWithFailureRetryCount: ByType<number>;
  dbPhotoTypeWithKey: ByType<number>;
  /** What earlier tries called the photo in the cloud. */
  dbPhotoTypeWithAttemptedNames: ByType<string[]>;
}

export interface PhotoQuery extends DeviceQuery {
  status?: readonly OfflinePhotoUploadStatus[];
  /** An operator and a number: "<3". */
  failureRetryCountCondition?: string;
  type?: string;
  /** Counts sensors, not photos. */
  limit?: number;
}

interface PhotoRow {
  device_pk_id: number;
  device_id: number;
  slug: string;
  org_uuid: string;
  serial_number: string;
  priority: OfflineDevicePriority;
  device_photos_pk_id: number;
  type: string;
  path: string;
  status: OfflinePhotoUploadStatus;
  failure_retry_count: number;
  /** One a line. */
  cloud_names: string | null;
}

const retryCondition = (condition: string): Condition => {
  const [, operator, count] = /^\s*(<=|>=|<>|!=|<|>|=)\s*(\d+)\s*$/.exec(condition) ?? [];
  if (!operator) throw new Error(`Not a condition for a count: ${condition}`);
  return [`${FAILURE_RETRY_COUNT} ${operator} ?`, Number(count)];
};

const conditionsOf = ({ status, type, failureRetryCountCondition: tries, ...device }: PhotoQuery): Condition[] => [
  ...ofDevice(device),
  ...(status ? [isOneOf(STATUS, status)] : []),
  ...(type ? [[`${TYPE} = ?`, type] as Condition] : []),
  ...(tries ? [retryCondition(tries)] : []),
];

const toSensor = (rows: readonly PhotoRow[]): UploadOfflinePhotosProps => {
  const { slug, device_id, org_uuid, serial_number, priority } = rows[0]!;
  const byType = <T>(read: (row: PhotoRow) => T) => Object.fromEntries(rows.map(row => [row.type, read(row)]));
  return {
    slug,
    deviceId: device_id,
    orgUUID: org_uuid,
    deviceSerialNumber: serial_number,
    priority,
    dbPhotoTypeWithURI: byType(({ path }) => `file://${currentPhotoPath(path)}`),
    dbPhotoTypeWithStatus: byType(({ status }) => status),
    dbPhotoTypeWithFailureRetryCount: byType(row => row.failure_retry_count),
    dbPhotoTypeWithKey: byType(row => row.device_photos_pk_id),
    dbPhotoTypeWithAttemptedNames: byType(row => row.cloud_names?.split('\n') ?? []),
  };
};

/** One entry for each sensor that has photos of this kind. */
export const getPhotos = async ({ limit, ...query }: PhotoQuery): Promise<UploadOfflinePhotosProps[]> => {
  const { where, values } = joinConditions(conditionsOf(query));
  const rows = await runOfflineDBQuery<PhotoRow>(
    `WITH found AS (
       SELECT *, (SELECT group_concat(${Attempts.CLOUD_NAME}, char(10)) FROM ${Attempts.TABLE_NAME} tries
                  WHERE tries.${Attempts.DEVICE_PHOTOS_PK_ID} = ${TABLE_NAME}.${DEVICE_PHOTOS_PK_ID}) AS cloud_names
       FROM ${TABLE_NAME} JOIN ${Devices.TABLE_NAME} USING (${DEVICE_PK_ID}) WHERE ${where})
     SELECT * FROM found WHERE ${DEVICE_PK_ID} IN (SELECT DISTINCT ${DEVICE_PK_ID} FROM found LIMIT ?)
     ORDER BY ${DEVICE_PK_ID}, ${DEVICE_PHOTOS_PK_ID}`,
    [...values, limit || -1],
  );
  const keys = new Set(rows.map(row => row.device_pk_id));
  return [...keys].map(key => toSensor(rows.filter(row => row.device_pk_id === key)));
};

/** Takes the place of the sensor's earlier photo of this type. */
export const insertDevicePhotos = (
  deviceId: DeviceId,
  slug: string,
  type: string,
  path: string,
  status: OfflinePhotoUploadStatus = OfflinePhotoUploadStatus.INIT,
): Promise<number> =>
  replaceCapture(
    TABLE_NAME,
    { deviceId, slug },
    { [TYPE]: type, [PATH]: path, [STATUS]: status, [FAILURE_RETRY_COUNT]: 0 },
    'Error in insertDevicePhotos ',
  );

const setStatus = async (
  status: OfflinePhotoUploadStatus,
  isFailedTry: boolean,
  where: string,
  values: SqlValue[],
): Promise<void> => {
  const statement = `UPDATE ${TABLE_NAME}
    SET ${STATUS} = ?, ${FAILURE_RETRY_COUNT} = ${FAILURE_RETRY_COUNT} + ? WHERE ${where}`;
  console.info('queryToUpdatePhotosStatus: ', statement);
  await changeOfflineData(statement, [status, isFailedTry ? 1 : 0, ...values], {
    failure: 'db error updatePhotosStatus: ',
  });
};

export const markPhotoCompleted = (deviceId: DeviceId, slug: string, type: string): Promise<void> =>
  setStatus(OfflinePhotoUploadStatus.COMPLETED, false, `${whereDevice} AND ${TYPE} = ?`, [
    Number(deviceId),
    slug,
    type,
  ]);

/** By their keys: a photo taken while an older one of its place was sent must still go. */
export const updatePhotosStatus = (
  keys: readonly number[],
  status: OfflinePhotoUploadStatus,
  isFailedTry = status !== 'COMPLETED',
): Promise<void> => setStatus(status, isFailedTry, `${DEVICE_PHOTOS_PK_ID} IN (${marks(keys)})`, [...keys]);

export const notePhotoAttempt = async (key: number, cloudName: string): Promise<void> => {
  await changeOfflineData(
    `INSERT INTO ${Attempts.TABLE_NAME} (${Attempts.DEVICE_PHOTOS_PK_ID}, ${Attempts.CLOUD_NAME})
     SELECT ${DEVICE_PHOTOS_PK_ID}, ? FROM ${TABLE_NAME} WHERE ${DEVICE_PHOTOS_PK_ID} = ?`,
    [cloudName, key],
    { failure: 'db error notePhotoAttempt: ' },
  );
};

/** Deletes a saved photo for good, with its file. */
export const deletePhotos = async (deviceId: DeviceId, slug: string, type: string): Promise<void> => {
  const values = [Number(deviceId), slug, type];
  const where = `${whereDevice} AND ${TYPE} = ?`;
  const rows = await runOfflineDBQuery<{ path: string }>(
    `SELECT ${PATH} AS path FROM ${TABLE_NAME} WHERE ${where}`,
    values,
  );
  console.debug('results findDeletePhotoFile: ', rows.length);
  await changeOfflineData(`DELETE FROM ${TABLE_NAME} WHERE ${where}`, values, { failure: 'db error deletePhotos: ' });
  await Promise.allSettled(rows.map(({ path }) => files.remove(currentPhotoPath(path))));
  await deleteDeviceWithoutCaptures(deviceId, slug);
};

export const deleteCompletedDevicesPhotos = async (): Promise<void> => {
  await changeOfflineData(`DELETE FROM ${TABLE_NAME} WHERE ${STATUS} = ?`, [OfflinePhotoUploadStatus.COMPLETED], {
    failure: 'deleteCompletedDevicesPhotos error: ',
  });
};
