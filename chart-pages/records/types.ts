// The option records that the app sends, as far as the page reads them. Every field may be missing.
export interface AxisRecord {
  type?: string;
  title?: string | { text?: string | null } | null;
  min?: number | null;
  max?: number | null;
  /**
   * The y axes drop it if it is zero, negative or would cut the scale into more than 20 steps.
   */
  tickInterval?: number | null;
  /**
   * Missing means no grid lines for sharedAxis, but lines of width 1 for valueAxes.
   */
  gridLineWidth?: number;
  opposite?: boolean;
  visible?: boolean;
  crosshair?: boolean | number | { width?: number; color?: string };
  categories?: unknown[];
  hasTimeAxis?: boolean;
  xAxisCategories?: unknown[];
  plotBands?: { from: number; to: number; color: string }[];
  /**
   * Looked up by the share of the range that is filled: 30 on a scale from 0 to 120 asks for the
   * colour at 0.25.
   */
  stops?: [number, string][];
  [other: string]: unknown;
}

export interface SeriesRecord {
  type?: string;
  name?: string;
  data?: unknown[];
  color?: string;
  yAxis?: number;
  /**
   * In percent for solid gauges, 100 if missing. It may exceed 100; the rings are then scaled down
   * together.
   */
  radius?: number;
  innerRadius?: number;
  size?: string;
  innerSize?: string;
  dataLabels?: { enabled?: boolean; format?: string; distance?: number };
  tooltip?: { valueSuffix?: string };
  custom?: { datapoint?: { unit?: string | null } };
  [other: string]: unknown;
}

export interface ChartOptions {
  error?: string;
  chartTitle?: string;
  widgetType?: string;
  chart?: {
    type?: string;
    options3d?: { enabled?: boolean; alpha?: number; depth?: number };
    height?: number | string | null;
    level?: number;
    [other: string]: unknown;
  };
  title?: { text?: string | null };
  legend?: { enabled?: boolean };
  navigator?: { enabled?: boolean };
  rangeSelector?: { buttons?: { text?: string }[] };
  /**
   * An empty datapointUnit, unlike a missing one, gives a chart a scale of its own in
   * withSharedScales.
   */
  tooltip?: { valueDecimals?: number; datapointUnit?: string; enabled?: boolean };
  plotOptions?: {
    series?: { marker?: { enabled?: unknown }; dataLabels?: { enabled?: boolean; rotation?: number } };
    pie?: {
      size?: string;
      innerSize?: string;
      showInLegend?: boolean;
      dataLabels?: { enabled?: boolean; format?: string; distance?: number };
    };
  };
  xAxis?: AxisRecord;
  yAxis?: AxisRecord | AxisRecord[];
  series?: SeriesRecord[];
  [other: string]: unknown;
}

/**
 * A missing axis gives an empty list, so callers that take the first entry need a default. A list
 * is handed back itself, not as a copy.
 */
export const axesOf = (axis: ChartOptions['yAxis']): AxisRecord[] => (Array.isArray(axis) ? axis : axis ? [axis] : []);

/**
 * A plain string and an object with a text both count; null at either level gives an empty title.
 */
export const titleOf = ({ title }: AxisRecord): string => (typeof title === 'string' ? title : title?.text) ?? '';
