// Lists of records whose fields nobody has described.
import type { TableColumn } from '../ui/Table';

type Row = Record<string, unknown>;

export const fieldTitle = (key: string): string => {
  const words = key.replaceAll(/[_.]+/g, ' ').trim();
  return words.charAt(0).toUpperCase() + words.slice(1);
};

export const rowColumns = (rows: readonly Row[], hidden: readonly unknown[] = []): TableColumn[] =>
  [...new Set(rows.flatMap(row => Object.keys(row)))]
    .filter(key => !hidden.includes(key))
    .map(key => ({
      key,
      title: fieldTitle(key),
      isNumber: rows.every(row => row[key] == null || typeof row[key] === 'number'),
    }));
