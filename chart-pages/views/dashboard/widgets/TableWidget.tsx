/** @jsxImportSource preact */
import { useMemo } from 'preact/hooks';
import { severityColours } from '../../../styles/palette';
import { Message } from '../../../ui/states';
import { Table } from '../../../ui/Table';
import type { WidgetProps } from '../Widget';
import {
  cellText,
  columnsOf,
  isAlarmRow,
  organisationNames,
  pressedRow,
  type RecordColumn,
  type TableRow,
} from './tableRecord';

export const TableWidget = ({ record, link }: WidgetProps) => {
  const columns = useMemo(() => columnsOf(record), [record]);
  const names = useMemo(() => organisationNames(record), [record]);
  const rows = Array.isArray(record.tablePivot) ? (record.tablePivot as TableRow[]) : [];
  const [first] = rows;
  if (!first) return <Message text="No data found" />;
  const press = (row: TableRow) =>
    link.call('tableRedirection', { redirectionFeature: 'alarms', rowData: pressedRow(row) });
  return (
    <Table
      label={record.chartTitle}
      columns={columns}
      rows={rows}
      onRowPress={isAlarmRow(pressedRow(first)) ? press : undefined}
      cell={(row, column) => {
        const colour = severityColours[String(row[(column as RecordColumn).field])];
        return (
          <>
            {colour && <i class="dot" style={{ backgroundColor: colour }} />}{' '}
            {cellText(row, column as RecordColumn, names)}
          </>
        );
      }}
    />
  );
};
