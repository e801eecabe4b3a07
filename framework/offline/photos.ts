// The rows of photos that wait for their upload. A row's type names the photo's place: "install", "additional_photo_1".
import type { SqlValue } from '@/core/phone/sql';
import { files } from '@/core/phone/files';
import { changeOfflineData, marks, runOfflineDBQuery } from './database';
import { deleteDeviceWithoutCaptures, type DeviceId, whereDevice } from './devices';
import { currentPhotoPath } from './photoFolder';
import { replaceCapture } from './replaceCapture';
import type { OfflineDevicePriority, OfflinePhotoUploadStatus } from './vocabulary';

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

export interface PhotoQuery {
  deviceId?: DeviceId;
  slug?: string;
  status?: readonly OfflinePhotoUploadStatus[];
  priority?: OfflineDevicePriority;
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

type Condition = [text: string, ...values: SqlValue[]];

const retryCondition = (condition: string): Condition => {
  const [, operator, count] = /^\s*(<=|>=|<>|!=|<|>|=)\s*(\d+)\s*$/.exec(condition) ?? [];
  if (!operator) throw new Error(`Not a condition for a count: ${condition}`);
  return [`failure_retry_count ${operator} ?`, Number(count)];
};

const conditionsOf = ({ deviceId, slug, status, priority, type, ...query }: PhotoQuery): Condition[] => [
  ...(deviceId ? [['device_id = ?', Number(deviceId)] as Condition] : []),
  ...(slug ? [['slug = ?', slug] as Condition] : []),
  ...(status ? [[`status IN (${marks(status)})`, ...status] as Condition] : []),
  ...(priority ? [['priority = ?', priority] as Condition] : []),
  ...(type ? [['type = ?', type] as Condition] : []),
  ...(query.failureRetryCountCondition ? [retryCondition(query.failureRetryCountCondition)] : []),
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

/** One entry for each sensor that has photos of this kind; a condition that is absent, empty or 0 isn't made. */
export const getPhotos = async (query: PhotoQuery): Promise<UploadOfflinePhotosProps[]> => {
  const conditions = conditionsOf(query);
  const rows = await runOfflineDBQuery<PhotoRow>(
    `WITH found AS (
       SELECT *, (SELECT group_concat(cloud_name, char(10)) FROM photo_upload_attempts tries
                  WHERE tries.device_photos_pk_id = device_photos.device_photos_pk_id) AS cloud_names
       FROM device_photos JOIN devices USING (device_pk_id)
       WHERE ${['true', ...conditions.map(([text]) => text)].join(' AND ')})
     SELECT * FROM found WHERE device_pk_id IN (SELECT DISTINCT device_pk_id FROM found LIMIT ?)
     ORDER BY device_pk_id, device_photos_pk_id`,
    [...conditions.flatMap(([, ...values]) => values), query.limit || -1],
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
  status: OfflinePhotoUploadStatus = 'INIT',
): Promise<number> =>
  replaceCapture('device_photos', { deviceId, slug }, { type, path, status, failure_retry_count: 0 });

const setStatus = async (
  status: OfflinePhotoUploadStatus,
  isFailedTry: boolean,
  where: string,
  values: SqlValue[],
): Promise<void> => {
  await changeOfflineData(
    'updatePhotosStatus',
    `UPDATE device_photos SET status = ?, failure_retry_count = failure_retry_count + ? WHERE ${where}`,
    [status, isFailedTry ? 1 : 0, ...values],
  );
};

export const markPhotoCompleted = (deviceId: DeviceId, slug: string, type: string): Promise<void> =>
  setStatus('COMPLETED', false, `${whereDevice} AND type = ?`, [Number(deviceId), slug, type]);

/** By their keys: a photo taken while an older one of its place was sent must still go. */
export const recordPhotoOutcome = (
  keys: readonly number[],
  status: OfflinePhotoUploadStatus,
  isFailedTry = status !== 'COMPLETED',
): Promise<void> => setStatus(status, isFailedTry, `device_photos_pk_id IN (${marks(keys)})`, [...keys]);

export const notePhotoAttempt = async (key: number, cloudName: string): Promise<void> => {
  await changeOfflineData(
    'notePhotoAttempt',
    `INSERT INTO photo_upload_attempts (device_photos_pk_id, cloud_name)
     SELECT device_photos_pk_id, ? FROM device_photos WHERE device_photos_pk_id = ?`,
    [cloudName, key],
  );
};

/** Deletes a saved photo for good, with its file. */
export const deletePhotos = async (deviceId: DeviceId, slug: string, type: string): Promise<void> => {
  const values = [Number(deviceId), slug, type];
  const where = `${whereDevice} AND type = ?`;
  const rows = await runOfflineDBQuery<{ path: string }>(`SELECT path FROM device_photos WHERE ${where}`, values);
  await changeOfflineData('deletePhotos', `DELETE FROM device_photos WHERE ${where}`, values);
  await Promise.allSettled(rows.map(({ path }) => files.remove(currentPhotoPath(path))));
  await deleteDeviceWithoutCaptures(deviceId, slug);
};
