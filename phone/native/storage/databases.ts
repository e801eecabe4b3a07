import { toBase64, type Bytes } from '../bytes';
import { phone } from '../engine';
import { expoModules, SharedObject } from '../expoModules';
import { ask } from '../wire';

interface Outcome {
  rows: unknown[][];
  changes: number;
  lastId: number;
}

/** All who open a file share its connection, which is closed once each of them has closed it. */
interface Connection {
  path: string;
  opens: number;
}
const connections = new Map<string, Connection>();

const connect = (path: string): Connection => {
  const known = connections.get(path);
  if (!known) ask('sql.open', path);
  const connection = known ?? { path, opens: 0 };
  connection.opens += 1;
  connections.set(path, connection);
  return connection;
};

const needOpen = (isOpen: boolean) => {
  if (!isOpen) throw new Error('Access to closed resource');
};

class NativeDatabase extends SharedObject {
  readonly #connection: Connection;
  constructor(path: string) {
    super();
    this.#connection = connect(path);
  }
  /** Refuses whoever works on with a closed one. */
  get path() {
    needOpen(this.#connection.opens > 0);
    return this.#connection.path;
  }
  initAsync() {}
  closeAsync() {
    const { path } = this;
    this.#connection.opens -= 1;
    if (this.#connection.opens === 0) connections.delete(path);
  }
  execAsync(statement: string) {
    return ask('sql.execute', { path: this.path, statement });
  }
  prepareAsync(prepared: NativeStatement, statement: string) {
    prepared.prepare(statement, ask('sql.columns', { path: this.path, statement }));
  }
}

class NativeStatement extends SharedObject {
  #statement = '';
  #columns: string[] = [];
  #rows: unknown[][] = [];
  #failure: unknown;
  #isFinalized = false;

  #need({ path }: NativeDatabase) {
    needOpen(!this.#isFinalized);
    return path;
  }
  prepare(statement: string, columns: string[]) {
    this.#statement = statement;
    this.#columns = columns;
  }
  /** Answers with the first row; the others are asked for. */
  runAsync(database: NativeDatabase, values: object, blobs: Record<string, Bytes>, isList: boolean) {
    const path = this.#need(database);
    const inBase64 = Object.fromEntries(Object.entries(blobs).map(([name, bytes]) => [name, toBase64(bytes)]));
    const question = { path, statement: this.#statement, values, blobs: inBase64, isList };
    try {
      const { rows, changes, lastId } = ask<Outcome>('sql.run', question);
      this.#rows = rows.slice(1);
      this.#failure = undefined;
      return { lastInsertRowId: lastId, changes, firstRowValues: rows[0] ?? [] };
    } catch (error) {
      this.#failure = error;
      throw error;
    }
  }
  stepAsync(database: NativeDatabase) {
    this.#need(database);
    return this.#rows.shift() ?? null;
  }
  getAllAsync(database: NativeDatabase) {
    this.#need(database);
    return this.#rows.splice(0);
  }
  getColumnNamesAsync() {
    needOpen(!this.#isFinalized);
    return this.#columns;
  }
  /** The engine tells a failed run a second time here. */
  finalizeAsync(database: NativeDatabase) {
    this.#need(database);
    this.#isFinalized = true;
    if (this.#failure) throw this.#failure;
  }
}

expoModules.ExpoSQLite = {
  defaultDatabaseDirectory: `${phone.folders.documents}SQLite`,
  bundledExtensions: {},
  NativeDatabase,
  NativeStatement,
  deleteDatabaseAsync: (path: string) => {
    if (connections.has(path)) throw new Error(`Unable to delete database '${path}' that is currently open`);
    ask('sql.remove', path);
  },
};
