/** @jsxImportSource preact */
import type { ComponentChildren } from 'preact';
import { useGrowing } from './useGrowing';

export interface TableColumn {
  key: string;
  title: string;
  isNumber?: boolean;
}

interface TableProps<Row> {
  columns: readonly TableColumn[];
  rows: readonly Row[];
  cell: (row: Row, column: TableColumn) => ComponentChildren;
  /** Makes every row a button. */
  onRowPress?: (row: Row) => void;
  label?: string;
}

export const Table = <Row,>({ columns, rows, cell, onRowPress, label }: TableProps<Row>) => {
  // Only the first `count` rows are drawn. While more remain, an empty row after them carries
  // `endRef`, and the hook raises the count as it comes near. With 250 rows it goes 100, 200, 300,
  // and then that row is left out.
  const [count, endRef] = useGrowing<HTMLTableRowElement>(rows.length);
  // Without `onRowPress` this gives undefined, which spreads to no attributes, so the row stays a
  // plain one.
  const pressable = (row: Row) =>
    onRowPress && {
      role: 'button' as const,
      tabIndex: 0,
      onClick: () => onRowPress(row),
      // A table row gets no click from the keyboard as a real button does, so Enter is handled
      // here.
      onKeyDown: ({ key }: KeyboardEvent) => {
        if (key === 'Enter') onRowPress(row);
      },
    };
  return (
    <div class="table scroller">
      <table aria-label={label}>
        <thead>
          <tr>
            {columns.map(({ key, title, isNumber }) => (
              <th key={key} class={isNumber ? 'number' : ''} scope="col">
                {title}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {rows.slice(0, count).map((row, index) => (
            <tr key={index} {...pressable(row)}>
              {columns.map(column => (
                <td key={column.key} class={column.isNumber ? 'number' : ''}>
                  {cell(row, column)}
                </td>
              ))}
            </tr>
          ))}
          {count < rows.length && <tr ref={endRef} />}
        </tbody>
      </table>
    </div>
  );
};
