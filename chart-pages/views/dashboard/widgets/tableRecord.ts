// Tables of the dashboards: what their columns and cells say.
import { recordsIn } from '@/core/utils/records';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { figureText } from '../../../format/numbers';
import { wordOf } from '../../../format/words';
import { fieldTitle } from '../../../records/rows';
import type { TableColumn } from '../../../ui/Table';
import { textOf } from '../../../format/text';

export type TableRow = Record<string, unknown>;

export interface RecordColumn extends TableColumn {
  field: string;
}

const organisationKey = '.suborg_uuid';
const mainOrganisation = '_phantom';

/** Columns that nobody has named come with their key for a title. */
const titleOf = ({ key, shortTitle, title }: Record<string, unknown>): string => {
  const text = textOf(shortTitle ?? title ?? key);
  return text === key || text === textOf(key).replace(/^\./, '') ? fieldTitle(text) : text;
};

export const columnsOf = ({ tableColumns, hiddenColumnIds }: ChartOptions): RecordColumn[] => {
  const hidden = new Set(Array.isArray(hiddenColumnIds) ? hiddenColumnIds : []);
  return recordsIn(tableColumns)
    .filter(({ key }) => !hidden.has(key))
    .map(column => ({
      key: String(column.key),
      title: titleOf(column),
      field: String(column.dataIndex ?? column.key),
      isNumber: column.type === 'number',
    }));
};

/** Organisations come as uuids; people know them by name. */
export const organisationNames = ({ subOrgList, parentOrgName }: ChartOptions): ReadonlyMap<string, string> =>
  new Map(
    recordsIn(subOrgList).map(({ uuid, name }) => [
      String(uuid),
      String(name === mainOrganisation ? parentOrgName : name),
    ]),
  );

export const cellText = (
  row: TableRow,
  { key, field, isNumber }: RecordColumn,
  names: ReadonlyMap<string, string>,
): string => {
  const value = row[field] ?? row[key];
  if (key.endsWith(organisationKey)) return names.get(textOf(value)) ?? wordOf(value);
  return isNumber ? figureText(value) : wordOf(value);
};

/** The app reads the pressed row by field names without points. */
export const pressedRow = (row: TableRow): TableRow =>
  Object.fromEntries(Object.entries(row).map(([name, value]) => [name.replaceAll('.', ''), value]));

export const isAlarmRow = (row: TableRow): boolean => 'severity' in row || 'assetActiveAlarmAgeactiveAlarmLevel' in row;
