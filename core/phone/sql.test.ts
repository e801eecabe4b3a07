import { openBlobTable } from './blobTable';
import { openDatabase, removeDatabase, type SqlDatabase } from './sql';

let database: SqlDatabase;

beforeEach(async () => {
  database = await openDatabase('test.db');
  await database.run('CREATE TABLE device (id INTEGER PRIMARY KEY AUTOINCREMENT, serial TEXT NOT NULL UNIQUE)');
  await database.run(
    'CREATE TABLE photo (id INTEGER PRIMARY KEY, device_id INTEGER NOT NULL REFERENCES device (id) ON DELETE CASCADE)',
  );
});

afterEach(async () => {
  await database.close();
  await removeDatabase('test.db');
});

const countOf = async (table: string) => (await database.all<{ n: number }>(`SELECT count(*) n FROM ${table}`))[0]!.n;

it('tells a taken value from the other refusals', async () => {
  expect(await database.run('INSERT INTO device (serial) VALUES (?)', ['A'])).toEqual({ rowsAffected: 1, insertId: 1 });
  await expect(database.run('INSERT INTO device (serial) VALUES (?)', ['A'])).rejects.toMatchObject({ code: 2067 });
  await expect(database.run('INSERT INTO device (serial) VALUES (NULL)')).rejects.toMatchObject({ code: 19 });
  await expect(database.run('INSERT INTO photo (device_id) VALUES (7)')).rejects.toMatchObject({ code: 19 });
  await expect(database.all('SELECT * FROM nothing')).rejects.toMatchObject({ code: 0 });
});

it('undoes a transaction that fails half-way and goes on', async () => {
  const failing = database.transaction(async runner => {
    await runner.run("INSERT INTO device (serial) VALUES ('A')");
    await runner.run("INSERT INTO device (serial) VALUES ('A')");
  });
  const following = database.run("INSERT INTO device (serial) VALUES ('B')");
  await expect(failing).rejects.toMatchObject({ code: 2067 });
  await following;
  expect(await database.all('SELECT serial FROM device')).toEqual([{ serial: 'B' }]);
});

it('keeps rows and the watch over foreign keys when it is saved and opened again', async () => {
  await database.run("INSERT INTO device (serial) VALUES ('A')");
  await database.run('INSERT INTO photo (device_id) VALUES (1)');
  await database.close();
  database = await openDatabase('test.db');
  expect(await countOf('photo')).toBe(1);
  await database.run('DELETE FROM device');
  expect(await countOf('photo')).toBe(0);
});

it('keeps appended bytes in order behind those written before', async () => {
  const table = openBlobTable('test');
  await table.append('a', new Blob(['1']));
  await table.append('a', new Blob(['2']));
  await table.put('ab', new Blob(['x']));
  expect(await (await table.get('a'))?.text()).toBe('12');
  await table.put('a', new Blob(['3']));
  expect(await (await table.get('a'))?.text()).toBe('3');
  expect(await table.keys()).toEqual(['a', 'ab']);
});
