// The tables of the offline database. Phones that were updated hold older files, so that these five may only be
// added to by new tables. AUTOINCREMENT never gives a key twice: a late answer can't hit the row of a newer capture.
const ownerColumn = 'device_pk_id INTEGER REFERENCES devices (device_pk_id) ON DELETE CASCADE';

const devices = `CREATE TABLE IF NOT EXISTS devices (
  device_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
  device_id INTEGER NOT NULL,
  serial_number TEXT NOT NULL,
  org_uuid TEXT NOT NULL,
  slug TEXT NOT NULL,
  priority TEXT NOT NULL,
  UNIQUE (device_id, slug))`;

const orientations = `CREATE TABLE IF NOT EXISTS device_orientations (
  device_orientation_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
  ${ownerColumn},
  orientation_id TINYTEXT NOT NULL,
  status TINYTEXT,
  UNIQUE (device_pk_id))`;

const photos = `CREATE TABLE IF NOT EXISTS device_photos (
  device_photos_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
  ${ownerColumn},
  type TINYTEXT NOT NULL,
  path TEXT NOT NULL,
  status TINYTEXT,
  failure_retry_count INTEGER,
  UNIQUE (device_pk_id, type))`;

const locations = `CREATE TABLE IF NOT EXISTS device_location (
  device_location_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
  ${ownerColumn},
  latitude TEXT NOT NULL,
  longitude TEXT NOT NULL,
  status INTEGER,
  UNIQUE (device_pk_id))`;

const batteryReplacements = `CREATE TABLE IF NOT EXISTS device_battery_replacement (
  device_pk_id INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL,
  device_id INTEGER NOT NULL,
  slug TEXT NOT NULL,
  UNIQUE (device_id, slug))`;

/** What each try to send a photo called it in the cloud, noted before the cloud hears of it. */
const photoAttempts = `CREATE TABLE IF NOT EXISTS photo_upload_attempts (
  device_photos_pk_id INTEGER NOT NULL REFERENCES device_photos (device_photos_pk_id) ON DELETE CASCADE,
  cloud_name TEXT NOT NULL)`;

/** In the order in which they refer to one another. */
export const tableStatements = [devices, orientations, photos, locations, batteryReplacements, photoAttempts];

/** Emptying the first one empties all that hang on it. */
export const tablesToClear = [
  'devices',
  'device_photos',
  'device_location',
  'device_orientations',
  'device_battery_replacement',
] as const;
