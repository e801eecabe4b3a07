// The rows of photos that wait for their upload. A row's type names the photo's place: "install", "additional_photo_1".
import { files } from '@/core/phone/files';
import { bindAccount } from './account';
import {
  type Condition,
  type DeviceQuery,
  isNoneOf,
  isOneOf,
  joinConditions,
  ofDevice,
  whereDevice,
} from './conditions';
import { changeOfflineData, changeTogether, runOfflineDBQuery } from './database';
import { deleteDeviceWithoutCaptures, type DeviceId } from './devices';
import { namesBeside } from './organisations';
import { currentPhotoPath, findPhotoFolder } from './photoFolder';
import { addPredecessors, readLeftovers } from './photoNames';
import { putCapture } from './replaceCapture';
import { dropTakenPhotos } from './takenPhotos';
import {
  DeviceTableKeys as Devices,
  PhotosTableKeys as Photos,
  PredecessorTableKeys as Predecessors,
} from './tableKeys';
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
  /** By photo type: the names of the photos to delete in the cloud once the new one is there. */
  dbPhotoTypeWithPredecessors: ByType<string[]>;
}

interface PhotoQuery extends DeviceQuery {
  status?: readonly OfflinePhotoUploadStatus[];
  /** An operator and a number: "<3". */
  failureRetryCountCondition?: string;
  type?: string;
  /** Keys of rows that are left out. */
  passedOver?: readonly number[];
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
  /** Names in the cloud, one on each line. */
  cloud_names: string | null;
}

const retryCondition = (condition: string): Condition => {
  const [, operator, count] = /^\s*(<=|>=|<>|!=|<|>|=)\s*(\d+)\s*$/.exec(condition) ?? [];
  if (!operator) throw new Error(`Not a condition for a count: ${condition}`);
  return [`${FAILURE_RETRY_COUNT} ${operator} ?`, Number(count)];
};

const conditionsOf = (query: Omit<PhotoQuery, 'limit'>): Condition[] => {
  const { status, type, failureRetryCountCondition: tries, passedOver = [], ...device } = query;
  return [
    ...ofDevice(device),
    isNoneOf(DEVICE_PHOTOS_PK_ID, passedOver),
    ...(status ? [isOneOf(STATUS, status)] : []),
    ...(type ? [[`${TYPE} = ?`, type] as Condition] : []),
    ...(tries ? [retryCondition(tries)] : []),
  ];
};

const toSensor = (rows: readonly PhotoRow[], photoFolder: string): UploadOfflinePhotosProps => {
  const { slug, device_id, org_uuid, serial_number, priority } = rows[0]!;
  const byType = <T>(read: (row: PhotoRow) => T) => Object.fromEntries(rows.map(row => [row.type, read(row)]));
  return {
    slug,
    deviceId: device_id,
    orgUUID: org_uuid,
    deviceSerialNumber: serial_number,
    priority,
    dbPhotoTypeWithURI: byType(({ path }) => `file://${currentPhotoPath(photoFolder, path)}`),
    dbPhotoTypeWithStatus: byType(({ status }) => status),
    dbPhotoTypeWithFailureRetryCount: byType(row => row.failure_retry_count),
    dbPhotoTypeWithKey: byType(row => row.device_photos_pk_id),
    dbPhotoTypeWithPredecessors: byType(row => row.cloud_names?.split('\n') ?? []),
  };
};

/** One entry for each sensor that has photos of this kind. */
export const getPhotos = async ({ limit, ...query }: PhotoQuery): Promise<UploadOfflinePhotosProps[]> => {
  const { where, values } = joinConditions(conditionsOf(query));
  const reading = runOfflineDBQuery<PhotoRow>(
    `WITH found AS (
       SELECT *, (SELECT group_concat(${Predecessors.CLOUD_NAME}, char(10)) FROM ${Predecessors.TABLE_NAME} old
                  WHERE old.${Predecessors.DEVICE_PHOTOS_PK_ID} = ${TABLE_NAME}.${DEVICE_PHOTOS_PK_ID}) AS cloud_names
       FROM ${TABLE_NAME} JOIN ${Devices.TABLE_NAME} USING (${DEVICE_PK_ID}) WHERE ${where})
     SELECT * FROM found WHERE ${DEVICE_PK_ID} IN (SELECT DISTINCT ${DEVICE_PK_ID} FROM found LIMIT ?)
     ORDER BY ${DEVICE_PK_ID}, ${DEVICE_PHOTOS_PK_ID}`,
    [...values, limit || -1],
  );
  const [rows, photoFolder] = await Promise.all([reading, findPhotoFolder()]);
  const keys = new Set(rows.map(row => row.device_pk_id));
  return [...keys].map(key =>
    toSensor(
      rows.filter(row => row.device_pk_id === key),
      photoFolder,
    ),
  );
};

export interface NewPhoto {
  type: string;
  path: string;
  /** Names of the cloud's photos that go for it. */
  replaces?: readonly string[];
}

export interface StoreOptions {
  status?: OfflinePhotoUploadStatus;
  /** They stood on a field screen, whose notes go in the same moment: else an app that ends would store them twice. */
  areHandedOver?: boolean;
}

/**
 * Each takes the place of the sensor's earlier photo of its type. That one may be on its way to the cloud: the new photo
 * also removes what it leaves there. All are stored or none, so that a save that fails can be tried again.
 */
export const insertDevicePhotos = (
  deviceId: DeviceId,
  slug: string,
  photos: readonly NewPhoto[],
  { status = 'INIT', areHandedOver = false }: StoreOptions = {},
): Promise<number[]> =>
  changeTogether(async runner => {
    const keys: number[] = [];
    for (const { type, path, replaces = [] } of photos) {
      const leftovers = await readLeftovers(runner, [Number(deviceId), namesBeside(slug), type]);
      const row = { [TYPE]: type, [PATH]: path, [STATUS]: status, [FAILURE_RETRY_COUNT]: 0 };
      const key = await putCapture(runner, TABLE_NAME, { deviceId, slug }, row);
      await addPredecessors(runner, key, [...leftovers.map(({ name }) => name), ...replaces]);
      keys.push(key);
    }
    if (areHandedOver) await dropTakenPhotos(runner, deviceId, slug);
    return keys;
  }, 'Error in insertDevicePhotos ');

/** Deletes a saved photo for good, with its file. */
export const deletePhotos = async (deviceId: DeviceId, slug: string, type: string): Promise<void> => {
  const asOwner = bindAccount();
  const values = [Number(deviceId), namesBeside(slug), type];
  const where = `${whereDevice} AND ${TYPE} = ?`;
  const [rows, photoFolder] = await Promise.all([
    runOfflineDBQuery<{ path: string }>(`SELECT ${PATH} AS path FROM ${TABLE_NAME} WHERE ${where}`, values),
    findPhotoFolder(),
  ]);
  console.debug('results findDeletePhotoFile: ', rows.length);
  const failure = 'db error deletePhotos: ';
  await asOwner(() => changeOfflineData(`DELETE FROM ${TABLE_NAME} WHERE ${where}`, values, { failure }));
  await Promise.allSettled(rows.map(({ path }) => files.remove(currentPhotoPath(photoFolder, path))));
  await asOwner(() => deleteDeviceWithoutCaptures(deviceId, slug));
};

export const deleteCompletedDevicesPhotos = async (): Promise<void> => {
  await changeOfflineData(`DELETE FROM ${TABLE_NAME} WHERE ${STATUS} = ?`, [OfflinePhotoUploadStatus.COMPLETED], {
    failure: 'deleteCompletedDevicesPhotos error: ',
  });
};
