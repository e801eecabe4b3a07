import initSqlJs, { type BindParams, type Database, type SqlValue } from 'sql.js';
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

const run = (database: Database, question: Run) => {
  const prepared = database.prepare(question.statement);
  const rows: SqlValue[][] = [];
  try {
    prepared.bind(paramsOf(question));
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

export const createDatabases = async (): Promise<Handlers> => {
  const engine = await initSqlJs();
  const open = new Map<string, Database>();
  const at = (path: string) => {
    const database = open.get(path);
    if (!database) throw coded(`Database ${path} not found`);
    return database;
  };
  return {
    'sql.open': (path: string) => {
      if (!open.has(path)) open.set(path, new engine.Database());
    },
    'sql.remove': (path: string) => {
      at(path).close();
      open.delete(path);
    },
    'sql.execute': ({ path, statement }: Question) => void at(path).exec(statement),
    'sql.columns': ({ path, statement }: Question) => columnsOf(at(path), statement),
    'sql.run': (question: Run) => run(at(question.path), question),
  };
};
