import type { BindParams, Database, SqlValue } from 'sql.js';
import initSqlJs from 'sql.js/dist/sql-wasm-inline.js';
import type { Handlers } from '../wire';
import { coded } from './bytes';

interface Question {
  path: string;
  statement: string;
}
interface Run extends Question {
  values: Record<string, SqlValue>;
  /** By name as well, in base64. */
  blobs: Record<string, string>;
  isList: boolean;
}

const paramsOf = ({ values, blobs, isList }: Run): BindParams => {
  const bytes = Object.entries(blobs).map(([name, base64]) => [name, Buffer.from(base64, 'base64')]);
  const all = { ...values, ...Object.fromEntries(bytes) } as Record<string, SqlValue>;
  const names = Object.keys(all);
  if (!isList && names.some(name => /\D/.test(name))) return all;
  return names.sort((a, b) => Number(a) - Number(b)).map(name => all[name]!);
};

/** iPhones hand over every number as one with decimals: in a column of texts, 7 becomes "7.0" there. */
const withDecimals = (statement: string, params: BindParams) => {
  let place = 0;
  const isNumber = () => Array.isArray(params) && typeof params[place++] === 'number';
  return statement.replace(/\?/g, () => (isNumber() ? '+CAST(? AS REAL)' : '?'));
};

const run = (database: Database, question: Run, isAndroid: boolean) => {
  const params = paramsOf(question);
  const prepared = database.prepare(isAndroid ? question.statement : withDecimals(question.statement, params));
  const rows: SqlValue[][] = [];
  try {
    prepared.bind(params);
    while (prepared.step()) rows.push(prepared.get());
  } finally {
    prepared.free();
  }
  const changes = database.getRowsModified();
  return { rows, changes, lastId: database.exec('select last_insert_rowid()')[0]?.values[0]?.[0] };
};

const columnsOf = (database: Database, statement: string) => {
  const prepared = database.prepare(statement);
  const names = prepared.getColumnNames();
  prepared.free();
  return names;
};

/** What an ended app had begun is undone, and each connection says anew what it watches. */
const connectAnew = (database: Database) => {
  try {
    database.run('ROLLBACK');
  } catch {
    // Usually nothing had been begun.
  }
  database.run('PRAGMA foreign_keys = OFF');
};

export const createDatabases = async (isAndroid: boolean): Promise<Handlers> => {
  const engine = await initSqlJs();
  const files = new Map<string, Database>();
  const at = (path: string) => {
    const database = files.get(path);
    if (!database) throw coded(`Database '${path}' not found`);
    return database;
  };
  return {
    'sql.open': (path: string) => {
      if (!files.has(path)) files.set(path, new engine.Database());
      connectAnew(at(path));
    },
    'sql.remove': (path: string) => {
      at(path).close();
      files.delete(path);
    },
    'sql.execute': ({ path, statement }: Question) => void at(path).exec(statement),
    'sql.columns': ({ path, statement }: Question) => columnsOf(at(path), statement),
    'sql.run': (question: Run) => run(at(question.path), question, isAndroid),
  };
};
