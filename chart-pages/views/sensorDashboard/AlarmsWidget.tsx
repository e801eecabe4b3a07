/** @jsxImportSource preact */
import { recordsIn } from '@/core/utils/records';
import { severityColours, severityNames } from '../../styles/palette';
import { Awaited, Message } from '../../ui/states';
import { Table } from '../../ui/Table';
import type { SensorWidgetProps } from './SensorDashboardView';

const columns = [
  { key: 'severity', title: 'Severity' },
  { key: 'count', title: 'Alarms', isNumber: true },
];

const levels = ['ALERT_FATAL', 'ALERT_ERROR', 'ALERT_WARNING', 'ALERT_LOW'] as const;

export const AlarmsWidget = ({ answer, tell }: SensorWidgetProps) => {
  if (!answer) return <Awaited />;
  const alarms = recordsIn(answer.data);
  const rows = levels
    .map(severity => ({ severity, count: alarms.filter(alarm => alarm.severity === severity).length }))
    .filter(({ count }) => count > 0);
  if (rows.length === 0) return <Message text="No alarms" />;
  return (
    <Table
      label="Sensor alarms"
      columns={columns}
      rows={rows}
      onRowPress={rowData =>
        tell({ type: 'type.dashboardTableRedirection', data: { redirectionFeature: 'alarms', rowData } })
      }
      cell={({ severity, count }, { key }) =>
        key === 'count' ? (
          count
        ) : (
          <>
            <i class="dot" style={{ background: severityColours[severity] }} /> {severityNames[severity]}
          </>
        )
      }
    />
  );
};
