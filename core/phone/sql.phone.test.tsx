import { openDatabase, removeDatabase, type SqlDatabase } from './sql';

let database: SqlDatabase;

beforeEach(async () => {
  database = await openDatabase('test.db');
  await database.run('CREATE TABLE device (id INTEGER PRIMARY KEY AUTOINCREMENT, serial TEXT NOT NULL UNIQUE)');
  await database.run('CREATE TABLE photo (device_id INTEGER NOT NULL REFERENCES device (id) ON DELETE CASCADE)');
  await database.run('INSERT INTO device (serial) VALUES (?)', ['A']);
});

afterEach(async () => {
  await database.close();
  await removeDatabase('test.db');
});

const serials = async () =>
  (await database.all<{ serial: string }>('SELECT serial FROM device')).map(row => row.serial);

it('tells a taken value from the other refusals', async () => {
  await expect(database.run('INSERT INTO device (serial) VALUES (?)', ['A'])).rejects.toMatchObject({ code: 2067 });
  await expect(database.run('INSERT INTO photo VALUES (?)', [7])).rejects.toMatchObject({ code: 19 });
  await expect(database.all('SELECT * FROM nothing')).rejects.toMatchObject({ code: 0 });
  expect(await database.run('INSERT INTO photo VALUES (?)', [1])).toMatchObject({ rowsAffected: 1 });
});

it('undoes a transaction that fails half-way, and goes on', async () => {
  const failing = database.transaction(async runner => {
    await runner.run("INSERT INTO device (serial) VALUES ('B')");
    await runner.run("INSERT INTO device (serial) VALUES ('B')");
  });
  const following = database.run("INSERT INTO device (serial) VALUES ('C')");
  await expect(failing).rejects.toMatchObject({ code: 2067 });
  await following;
  expect(await serials()).toEqual(['A', 'C']);
});

it('keeps rows and the watch over foreign keys when it is opened again, and takes no more once it is closed', async () => {
  const closed = database;
  await database.run('INSERT INTO photo VALUES (1)');
  await database.close();
  database = await openDatabase('test.db');
  await expect(closed.all('SELECT 1')).rejects.toThrow('closed');
  expect(await serials()).toEqual(['A']);
  await database.run('DELETE FROM device');
  expect(await database.all('SELECT * FROM photo')).toEqual([]);
});

it('misses no database that has gone already', () => expect(removeDatabase('other.db')).resolves.toBeUndefined());
