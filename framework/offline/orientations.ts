import type { SqlValue } from '@/core/phone/sql';
import { changeOfflineData, runOfflineDBQuery } from './database';
import type { DeviceId } from './devices';
import { replaceCapture } from './replaceCapture';
import type { OfflineDevicePriority, OrientationUploadStatus } from './vocabulary';

export interface OfflineOrientation {
  slug: string;
  deviceId: number;
  orientationId: string;
  orientationKey: number;
}

export const insertDeviceOrientation = (
  deviceId: DeviceId,
  slug: string,
  orientationId: string,
  status: OrientationUploadStatus = 'INIT',
): Promise<number> =>
  replaceCapture('device_orientations', { deviceId, slug }, { orientation_id: orientationId, status });

const readNext = (priority: OfflineDevicePriority) =>
  runOfflineDBQuery<OfflineOrientation>(
    `SELECT slug, device_id AS deviceId, orientation_id AS orientationId, device_orientation_pk_id AS orientationKey
     FROM device_orientations JOIN devices USING (device_pk_id) WHERE status = 'INIT' AND priority = ? LIMIT 1`,
    [priority],
  );

export const getNextOrientation = async (): Promise<OfflineOrientation | undefined> => {
  for (const priority of ['HIGH', 'NORMAL', 'LOW'] as const) {
    const [next] = await readNext(priority);
    if (next) return next;
  }
  return undefined;
};

const change = async (what: string, statement: string, values: SqlValue[] = []): Promise<void> => {
  await changeOfflineData(what, statement, values);
};

/** By its key: a newer choice for the same sensor must still be sent. */
export const deleteOrientation = (orientationKey: number): Promise<void> =>
  change('deleteOrientation', 'DELETE FROM device_orientations WHERE device_orientation_pk_id = ?', [orientationKey]);

export const updateOrientationStatus = (orientationKey: number, status: OrientationUploadStatus): Promise<void> =>
  change('updateOrientationStatus', 'UPDATE device_orientations SET status = ? WHERE device_orientation_pk_id = ?', [
    status,
    orientationKey,
  ]);

export const retryFailedOrientations = (): Promise<void> =>
  change('retryFailedOrientations', "UPDATE device_orientations SET status = 'INIT' WHERE status = 'FAILED'");
