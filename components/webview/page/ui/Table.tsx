/** @jsxImportSource preact */
import type { ComponentChildren } from 'preact';

export interface TableColumn {
  /**
   * Must differ between columns, as it marks both the header and the cells for the renderer.
   */
  key: string;
  title: string;
  isNumber?: boolean;
}

interface TableProps<Row> {
  columns: readonly TableColumn[];
  rows: readonly Row[];
  /**
   * Called once for each pair of row and column; the table itself does not look into a row.
   */
  cell: (row: Row, column: TableColumn) => ComponentChildren;
  /** Makes every row a button. */
  onRowPress?: (row: Row) => void;
  label?: string;
}

/**
 * Rows are keyed by their position, so when the order changes, an element stays in place and gets
 * another row's content.
 */
export const Table = <Row,>({ columns, rows, cell, onRowPress, label }: TableProps<Row>) => (
  <div class="table">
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
        {rows.map((row, index) => (
          <tr
            key={index}
            {...(onRowPress && {
              role: 'button',
              tabIndex: 0,
              onClick: () => onRowPress(row),
              onKeyDown: (event: KeyboardEvent) => {
                // A table row is no native button, so the browser does not turn Enter into a click
                // by itself.
                if (event.key === 'Enter') onRowPress(row);
              },
            })}
          >
            {columns.map(column => (
              <td key={column.key} class={column.isNumber ? 'number' : ''}>
                {cell(row, column)}
              </td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);
