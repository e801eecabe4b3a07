/** @jsxImportSource preact */
import { useMemo } from 'preact/hooks';
import { recordsIn } from '@/core/utils/records';
import { RecordChart } from '../../charts/RecordChart';
import type { PageLink } from '../../link/viewLink';
import { useEvents } from '../../link/useEvents';
import { hasData } from '../../records/hasData';
import { rowColumns } from '../../records/rows';
import { Message, Waiting } from '../../ui/states';
import { Table } from '../../ui/Table';
import { AnswerCell } from './AnswerCell';
import { answerRecord } from './answerRecord';
import { initialAnswer, reduceAnswer } from './state';

export const GenAiView = ({ link }: { link: PageLink<'gen_ai'> }) => {
  const [{ followed, chartData, chartType, chartSettings, tableHideKeys }] = useEvents(
    link,
    reduceAnswer,
    initialAnswer,
  );
  const record = useMemo(
    () => answerRecord({ chartData, chartType, chartSettings }),
    [chartData, chartType, chartSettings],
  );
  if (!chartType) return <Waiting />;
  if (chartType === 'table') {
    const rows = recordsIn(chartData);
    if (rows.length === 0) return <Message text="No data found" />;
    return (
      <div class="fill full">
        <Table
          label="Answer"
          columns={rowColumns(rows, tableHideKeys)}
          rows={rows}
          cell={(row, { key }) => <AnswerCell row={row} field={key} link={link} followed={followed} />}
        />
      </div>
    );
  }
  return (
    <div class="fill full">{hasData(record) ? <RecordChart record={record} /> : <Message text="No data found" />}</div>
  );
};
