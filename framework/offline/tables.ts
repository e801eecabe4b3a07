// Makes the tables of an offline database. Phones that were updated hold older files: what is new gets a table of its own,
// never a column. AUTOINCREMENT gives no key twice in a file: a late answer can't hit the row of a newer capture.
import { describeError } from '@/core/logging/describeError';
import type { SqlRunner } from '@/core/phone/sql';
import {
  DeviceBatteryReplacementTableKeys as Batteries,
  DeviceTableKeys as Devices,
  LocationTableKeys as Locations,
  OrientationTableKeys as Orientations,
  PredecessorTableKeys as Predecessors,
  PhotosTableKeys as Photos,
  TakenPhotosTableKeys as Taken,
} from './tableKeys';

const rowKey = 'INTEGER PRIMARY KEY AUTOINCREMENT NOT NULL';

/** Whatever was captured for a sensor goes with the sensor's row. */
const ownerColumn = `${Devices.DEVICE_PK_ID} INTEGER
  REFERENCES ${Devices.TABLE_NAME} (${Devices.DEVICE_PK_ID}) ON DELETE CASCADE`;

interface LogTexts {
  failure: string;
  statement?: string;
  success?: string;
}

const create = async (database: SqlRunner, table: string, columns: string[], texts: LogTexts): Promise<void> => {
  const statement = `CREATE TABLE IF NOT EXISTS ${table} (${columns.join(', ')})`;
  if (texts.statement) console.debug(texts.statement, statement);
  try {
    await database.run(statement);
    if (texts.success) console.debug(texts.success);
  } catch (error) {
    console.error(texts.failure, describeError(error));
    throw error;
  }
};

const createDeviceTable = (database: SqlRunner) =>
  create(
    database,
    Devices.TABLE_NAME,
    [
      `${Devices.DEVICE_PK_ID} ${rowKey}`,
      `${Devices.DEVICE_ID} INTEGER NOT NULL`,
      `${Devices.SERIAL_NUMBER} TEXT NOT NULL`,
      `${Devices.ORG_UUID} TEXT NOT NULL`,
      `${Devices.SLUG} TEXT NOT NULL`,
      `${Devices.PRIORITY} TEXT NOT NULL`,
      `UNIQUE (${Devices.DEVICE_ID}, ${Devices.SLUG})`,
    ],
    { failure: 'db error device: ' },
  );

const createDeviceOrientationTable = (database: SqlRunner) =>
  create(
    database,
    Orientations.TABLE_NAME,
    [
      `${Orientations.DEVICE_ORIENTATION_PK_ID} ${rowKey}`,
      ownerColumn,
      `${Orientations.ORIENTATION_ID} TINYTEXT NOT NULL`,
      `${Orientations.STATUS} TINYTEXT`,
      `UNIQUE (${Orientations.DEVICE_PK_ID})`,
    ],
    { failure: 'db error Orientation: ', statement: 'create table DeviceOrientation : ' },
  );

const createDevicePhotosTable = (database: SqlRunner) =>
  create(
    database,
    Photos.TABLE_NAME,
    [
      `${Photos.DEVICE_PHOTOS_PK_ID} ${rowKey}`,
      ownerColumn,
      `${Photos.TYPE} TINYTEXT NOT NULL`,
      `${Photos.PATH} TEXT NOT NULL`,
      `${Photos.STATUS} TINYTEXT`,
      `${Photos.FAILURE_RETRY_COUNT} INTEGER`,
      `UNIQUE (${Photos.DEVICE_PK_ID}, ${Photos.TYPE})`,
    ],
    { failure: 'createDevicePhotosTable error: ' },
  );

const createDeviceLocationTable = (database: SqlRunner) =>
  create(
    database,
    Locations.TABLE_NAME,
    [
      `${Locations.DEVICE_LOCATION_PK_ID} ${rowKey}`,
      ownerColumn,
      `${Locations.LATITUDE} TEXT NOT NULL`,
      `${Locations.LONGITUDE} TEXT NOT NULL`,
      `${Locations.STATUS} INTEGER`,
      `UNIQUE (${Locations.DEVICE_PK_ID})`,
    ],
    {
      failure: 'db error location: ',
      statement: 'create table DeviceLocation : ',
      success: 'createDeviceLocationTable success',
    },
  );

const createBatteryReplacementDeviceTable = (database: SqlRunner) =>
  create(
    database,
    Batteries.TABLE_NAME,
    [
      `${Batteries.DEVICE_PK_ID} ${rowKey}`,
      `${Batteries.DEVICE_ID} INTEGER NOT NULL`,
      `${Batteries.SLUG} TEXT NOT NULL`,
      `UNIQUE (${Batteries.DEVICE_ID}, ${Batteries.SLUG})`,
    ],
    { failure: 'batt. replace db error device: ' },
  );

const createPredecessorTable = (database: SqlRunner) =>
  create(
    database,
    Predecessors.TABLE_NAME,
    [
      `${Predecessors.DEVICE_PHOTOS_PK_ID} INTEGER NOT NULL
        REFERENCES ${Photos.TABLE_NAME} (${Photos.DEVICE_PHOTOS_PK_ID}) ON DELETE CASCADE`,
      `${Predecessors.CLOUD_NAME} TEXT NOT NULL`,
    ],
    { failure: 'db error photo predecessors: ' },
  );

const createTakenPhotosTable = (database: SqlRunner) =>
  create(
    database,
    Taken.TABLE_NAME,
    [
      `${Taken.DEVICE_ID} INTEGER NOT NULL`,
      `${Taken.SLUG} TEXT NOT NULL`,
      `${Taken.PHOTOS} TEXT NOT NULL`,
      `UNIQUE (${Taken.DEVICE_ID}, ${Taken.SLUG})`,
    ],
    { failure: 'db error taken photos: ' },
  );

/** In the order in which they refer to one another. */
export const createTables = async (database: SqlRunner): Promise<void> => {
  await createDeviceTable(database);
  await createDeviceOrientationTable(database);
  await createDevicePhotosTable(database);
  await createDeviceLocationTable(database);
  await createBatteryReplacementDeviceTable(database);
  await createPredecessorTable(database);
  await createTakenPhotosTable(database);
};
