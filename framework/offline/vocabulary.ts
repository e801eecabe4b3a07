// What the tables say about how urgent a sensor's captures are and how far their upload has come.

/** The queues take "HIGH" first, then "NORMAL", then "LOW". */
export const OfflineDevicePriority = { HIGH: 'HIGH', NORMAL: 'NORMAL', LOW: 'LOW' } as const;
export type OfflineDevicePriority = keyof typeof OfflineDevicePriority;

export const OfflinePhotoUploadStatus = {
  INIT: 'INIT',
  /** On its way from the sensor's settings: the queue leaves it alone. */
  SENDING: 'SENDING',
  /** The cloud has it, and still those that it replaces. */
  ARRIVED: 'ARRIVED',
  COMPLETED: 'COMPLETED',
  BLOB_UPLOAD_FAILURE: 'BLOB_UPLOAD_FAILURE',
  BLOB_FILE_NOT_FOUND: 'BLOB_FILE_NOT_FOUND',
  METADATA_FETCH_FAILURE: 'METADATA_FETCH_FAILURE',
  METADATA_UPLOAD_FAILURE: 'METADATA_UPLOAD_FAILURE',
  UNKNOWN_FAILURE: 'UNKNOWN_FAILURE',
} as const;
export type OfflinePhotoUploadStatus = keyof typeof OfflinePhotoUploadStatus;

/** Photos that the cloud doesn't have as it should. One whose file is gone can't be sent. */
export const waitingPhotoStatuses: readonly OfflinePhotoUploadStatus[] = [
  'INIT',
  'ARRIVED',
  'BLOB_UPLOAD_FAILURE',
  'METADATA_FETCH_FAILURE',
  'METADATA_UPLOAD_FAILURE',
  'UNKNOWN_FAILURE',
];

/** What a log-out would lose, and whose rows no other photo may take. */
export const unsentPhotoStatuses: readonly OfflinePhotoUploadStatus[] = [...waitingPhotoStatuses, 'SENDING'];

/**
 * After a first try the row holds, in place of a status, the orientation that it was to replace. Earlier versions of the
 * app noted a try that failed as "FAILED", and left the row at that.
 */
export const OrientationUploadStatus = { INIT: 'INIT', COMPLETED: 'COMPLETED', FAILED: 'FAILED' } as const;
export type OrientationUploadStatus = keyof typeof OrientationUploadStatus;
