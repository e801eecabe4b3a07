/** @jsxImportSource preact */
import { recordsIn } from '@/core/utils/records';
import { wordOf } from '../../format/words';
import { rowColumns } from '../../records/rows';
import { Awaited, Message } from '../../ui/states';
import { Table } from '../../ui/Table';
import type { SensorWidgetProps } from './SensorDashboardView';

export const ListWidget = ({ answer }: SensorWidgetProps) => {
  if (!answer) return <Awaited />;
  const rows = recordsIn(answer.data);
  if (rows.length === 0) return <Message text="No sensors" />;
  return <Table label="Sensors" columns={rowColumns(rows)} rows={rows} cell={(row, { key }) => wordOf(row[key])} />;
};
