// The names of the offline tables and of their columns. Statements take them from here and from nowhere else.

export const DeviceTableKeys = {
  TABLE_NAME: 'devices',
  DEVICE_PK_ID: 'device_pk_id',
  DEVICE_ID: 'device_id',
  SERIAL_NUMBER: 'serial_number',
  ORG_UUID: 'org_uuid',
  SLUG: 'slug',
  PRIORITY: 'priority',
} as const;

export const PhotosTableKeys = {
  TABLE_NAME: 'device_photos',
  DEVICE_PHOTOS_PK_ID: 'device_photos_pk_id',
  DEVICE_PK_ID: 'device_pk_id',
  TYPE: 'type',
  PATH: 'path',
  STATUS: 'status',
  FAILURE_RETRY_COUNT: 'failure_retry_count',
} as const;

/**
 * Names under which photos may lie in the cloud that must be deleted there once the new photo has arrived: the photos
 * that it replaces, and earlier tries to send it. They are stored before the upload begins.
 */
export const PredecessorTableKeys = {
  TABLE_NAME: 'photo_upload_attempts',
  DEVICE_PHOTOS_PK_ID: 'device_photos_pk_id',
  CLOUD_NAME: 'cloud_name',
} as const;

/** Photos on a field screen that is still open, a row for each sensor. */
export const TakenPhotosTableKeys = {
  TABLE_NAME: 'taken_photos',
  DEVICE_ID: 'device_id',
  SLUG: 'slug',
  /** A list as JSON. */
  PHOTOS: 'photos',
} as const;

export const LocationTableKeys = {
  TABLE_NAME: 'device_location',
  DEVICE_LOCATION_PK_ID: 'device_location_pk_id',
  DEVICE_PK_ID: 'device_pk_id',
  LATITUDE: 'latitude',
  LONGITUDE: 'longitude',
  STATUS: 'status',
} as const;

export const OrientationTableKeys = {
  TABLE_NAME: 'device_orientations',
  DEVICE_ORIENTATION_PK_ID: 'device_orientation_pk_id',
  DEVICE_PK_ID: 'device_pk_id',
  ORIENTATION_ID: 'orientation_id',
  STATUS: 'status',
} as const;

/** `device_pk_id` is the table's own key here. It does not refer to the table of sensors. */
export const DeviceBatteryReplacementTableKeys = {
  TABLE_NAME: 'device_battery_replacement',
  DEVICE_PK_ID: 'device_pk_id',
  DEVICE_ID: 'device_id',
  SLUG: 'slug',
} as const;
