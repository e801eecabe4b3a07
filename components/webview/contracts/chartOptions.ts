// The option records of the dashboards' charts: what the app writes of them and the page reads. Every field may be
// missing, and what else a record holds is left alone.
interface Loose {
  /**
   * Lets a record carry fields that are not named here. They read as unknown, so code has to
   * narrow them before use, and a misspelt optional field is not refused by the compiler.
   */
  readonly [other: string]: unknown;
}

export interface AxisRecord extends Loose {
  type?: string;
  /**
   * Either the text itself or a record around it, and both the record and its text may be null. A
   * reader has to handle each form.
   */
  title?: string | ({ text?: string | null } & Loose) | null;
  min?: number | null;
  max?: number | null;
  tickInterval?: number | null;
  gridLineWidth?: number;
  opposite?: boolean;
  visible?: boolean;
  crosshair?: boolean | number | { width?: number; color?: string };
  categories?: readonly unknown[];
  hasTimeAxis?: boolean;
  xAxisCategories?: readonly unknown[];
  plotBands?: readonly { from: number; to: number; color: string }[];
  stops?: readonly (readonly [number, string])[];
}

interface DataLabels extends Loose {
  enabled?: boolean;
  format?: string;
  distance?: number;
  rotation?: number;
}

export interface SeriesRecord extends Loose {
  type?: string;
  name?: string;
  data?: readonly unknown[];
  color?: string;
  yAxis?: number;
  radius?: number;
  innerRadius?: number;
  size?: string;
  innerSize?: string;
  dataLabels?: DataLabels;
  tooltip?: { valueSuffix?: string } & Loose;
  custom?: { datapoint?: { unit?: string | null } };
}

/**
 * Since no field is required, `{}` is a valid record, and the dashboard uses it for a widget that
 * still loads. Look for `error` before reading what is to be drawn.
 */
export interface ChartOptions extends Loose {
  error?: string;
  /** Another try may mend the error. */
  canRetry?: boolean;
  chartTitle?: string;
  widgetType?: string;
  chart?: {
    type?: string;
    options3d?: { enabled?: boolean; alpha?: number; depth?: number } & Loose;
    height?: number | string | null;
    level?: number;
  } & Loose;
  title?: { text?: string | null } & Loose;
  legend?: { enabled?: boolean } & Loose;
  navigator?: { enabled?: boolean } & Loose;
  rangeSelector?: { buttons?: readonly ({ text?: string } & Loose)[] } & Loose;
  tooltip?: { valueDecimals?: number; datapointUnit?: string; enabled?: boolean } & Loose;
  plotOptions?: {
    series?: { marker?: { enabled?: unknown } & Loose; dataLabels?: DataLabels } & Loose;
    pie?: { size?: string; innerSize?: string; showInLegend?: boolean; dataLabels?: DataLabels } & Loose;
  } & Loose;
  xAxis?: AxisRecord;
  /**
   * One axis or a list of them. `Array.isArray` does not exclude a readonly list in its false
   * branch, so the single record needs a cast or a check of its own there.
   */
  yAxis?: AxisRecord | readonly AxisRecord[];
  series?: readonly SeriesRecord[];
}
