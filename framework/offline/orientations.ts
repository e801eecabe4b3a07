import { defaultDeviceOrientationId } from '@/core/config/constants';
import { type DeviceQuery, isNoneOf, joinConditions, ofDevice } from './conditions';
import { changeOfflineData, runOfflineDBQuery } from './database';
import type { DeviceId } from './devices';
import { replaceCapture } from './replaceCapture';
import { DeviceTableKeys as Devices, OrientationTableKeys as Orientations } from './tableKeys';
import { OrientationUploadStatus } from './vocabulary';

interface OfflineOrientation {
  slug: string;
  deviceId: number;
  orientationId: string;
  orientationKey: number;
  /** The one that the cloud had at the last try to replace it. */
  formerId: string | null;
}

interface OrientationQuery extends DeviceQuery {
  /** Keys of rows that are left out. */
  passedOver?: readonly number[];
  limit?: number;
}

const { TABLE_NAME, DEVICE_ORIENTATION_PK_ID, ORIENTATION_ID, STATUS } = Orientations;

export const insertDeviceOrientation = (deviceId: DeviceId, slug: string, orientationId: string): Promise<number> =>
  replaceCapture(
    TABLE_NAME,
    { deviceId, slug },
    { [ORIENTATION_ID]: orientationId, [STATUS]: OrientationUploadStatus.INIT },
    'Error in insertDeviceOrientation ',
  );

/** What an old failed try was to replace isn't known: such a choice may only go where nobody has made another one. */
const formerId = `CASE ${STATUS} WHEN '${OrientationUploadStatus.INIT}' THEN NULL
  WHEN '${OrientationUploadStatus.FAILED}' THEN '${defaultDeviceOrientationId}' ELSE ${STATUS} END`;

export const getOrientation = ({
  passedOver = [],
  limit,
  ...device
}: OrientationQuery): Promise<OfflineOrientation[]> => {
  const { where, values } = joinConditions([...ofDevice(device), isNoneOf(DEVICE_ORIENTATION_PK_ID, passedOver)]);
  return runOfflineDBQuery(
    `SELECT ${Devices.SLUG} AS slug, ${Devices.DEVICE_ID} AS deviceId, ${ORIENTATION_ID} AS orientationId,
       ${DEVICE_ORIENTATION_PK_ID} AS orientationKey, ${formerId} AS formerId
     FROM ${TABLE_NAME} JOIN ${Devices.TABLE_NAME} USING (${Devices.DEVICE_PK_ID}) WHERE ${where} LIMIT ?`,
    [...values, limit || -1],
  );
};

/** Before each try: if the cloud has another one at the next try, somebody has chosen since. */
export const noteFormerOrientation = async (orientationKey: number, formerId: string): Promise<void> => {
  await changeOfflineData(
    `UPDATE ${TABLE_NAME} SET ${STATUS} = ? WHERE ${DEVICE_ORIENTATION_PK_ID} = ?`,
    [formerId, orientationKey],
    { failure: 'db error noteFormerOrientation: ' },
  );
};

/** By its key: a newer choice for the same sensor must still be sent. */
export const deleteOrientation = async (orientationKey: number): Promise<void> => {
  console.debug('deleting existing orientation from DB');
  await changeOfflineData(`DELETE FROM ${TABLE_NAME} WHERE ${DEVICE_ORIENTATION_PK_ID} = ?`, [orientationKey], {
    failure: 'db error deleteOrientation: ',
    success: 'deleteOrientation success',
  });
};

export const deleteCompletedDevicesOrientation = async (): Promise<void> => {
  await changeOfflineData(`DELETE FROM ${TABLE_NAME} WHERE ${STATUS} = ?`, [OrientationUploadStatus.COMPLETED], {
    failure: 'db error deleteCompletedDevicesOrientation: ',
    success: 'deleteCompletedDevicesOrientation success',
  });
};
