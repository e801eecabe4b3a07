// The phone's database, kept in memory: the part of its library that the app calls.
import type { Database, SqlValue } from 'sql.js';
import initSqlJs from 'sql.js/dist/sql-wasm-inline.js';

const engine = initSqlJs();

class MemoryDatabase {
  constructor(private readonly database: Database) {}

  async execAsync(text: string) {
    this.database.exec(text);
  }

  async runAsync(text: string, values: SqlValue[] = []) {
    this.database.run(text, values);
    const lastInsertRowId = Number(this.database.exec('SELECT last_insert_rowid()')[0]?.values[0]?.[0]);
    return { changes: this.database.getRowsModified(), lastInsertRowId };
  }

  async getAllAsync(text: string, values: SqlValue[] = []) {
    const statement = this.database.prepare(text, values);
    const rows: object[] = [];
    while (statement.step()) rows.push(statement.getAsObject());
    statement.free();
    return rows;
  }

  async closeAsync() {
    this.database.close();
  }
}

export const openDatabaseAsync = async () => new MemoryDatabase(new (await engine).Database());
export const deleteDatabaseAsync = async () => undefined;
