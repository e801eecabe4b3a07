import { toBase64, type Bytes } from '../bytes';
import { phone } from '../engine';
import { expoModules, SharedObject } from '../expoModules';
import { ask } from '../wire';

interface Outcome {
  rows: unknown[][];
  changes: number;
  lastId: number;
}

class NativeDatabase extends SharedObject {
  constructor(readonly path: string) {
    super();
    ask('sql.open', path);
  }
  initAsync() {}
  initSync() {}
  closeAsync() {}
  isInTransactionAsync() {
    return false;
  }
  execAsync(statement: string) {
    return ask('sql.execute', { path: this.path, statement });
  }
  prepareAsync(prepared: NativeStatement, statement: string) {
    prepared.statement = statement;
    prepared.columns = ask('sql.columns', { path: this.path, statement });
  }
}

class NativeStatement extends SharedObject {
  statement = '';
  columns: string[] = [];
  private rows: unknown[][] = [];

  /** Answers with the first row; the others are asked for. */
  runAsync({ path }: NativeDatabase, values: object, blobs: Record<string, Bytes>, isList: boolean) {
    const inBase64 = Object.fromEntries(Object.entries(blobs).map(([name, bytes]) => [name, toBase64(bytes)]));
    const question = { path, statement: this.statement, values, blobs: inBase64, isList };
    const { rows, changes, lastId } = ask<Outcome>('sql.run', question);
    this.rows = rows.slice(1);
    return { lastInsertRowId: lastId, changes, firstRowValues: rows[0] ?? [] };
  }
  stepAsync() {
    return this.rows.shift() ?? null;
  }
  getAllAsync() {
    return this.rows;
  }
  getColumnNamesAsync() {
    return this.columns;
  }
  resetAsync() {
    this.rows = [];
  }
  finalizeAsync() {}
}

expoModules.ExpoSQLite = {
  defaultDatabaseDirectory: `${phone.folders.documents}SQLite`,
  bundledExtensions: {},
  NativeDatabase,
  NativeStatement,
  deleteDatabaseAsync: (path: string) => ask('sql.remove', path),
};
