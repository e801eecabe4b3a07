// What is read of an answer of the analytics service.

interface AnalyticsPoint {
  x: string;
  /** Null where nothing was measured. */
  value: number | null;
  category?: string;
}

export interface AnalyticsSeries {
  key: string;
  title: string;
  series: readonly AnalyticsPoint[];
}

interface PivotRow {
  xValues: readonly (string | number)[];
  yValuesArray: readonly (readonly [readonly string[], number | string | null])[];
}

interface Answer {
  query?: {
    measures?: readonly string[];
    dimensions?: readonly string[];
    timeDimensions?: readonly { dimension: string; granularity?: string }[];
  };
  annotation?: {
    timeDimensions?: object;
    dimensions?: Record<string, { type?: string }>;
    measures?: Record<string, { title?: string }>;
  };
}

export interface AnalyticsResult {
  loadResponses?: readonly Answer[];
  series: () => readonly AnalyticsSeries[];
  seriesNames: () => readonly { key: string }[];
  /** Undefined when the answer has no rows. */
  totalRow: () => Record<string, unknown> | undefined;
  tableColumns: () => readonly { key: string }[];
  tablePivot: () => readonly Record<string, unknown>[];
  pivot: (config?: object) => readonly PivotRow[];
}

/** Measures are named like "Alarms.count". Only of these a missing one is 0. */
export const isCount = (measure: unknown): boolean => /count(distinct|approx)?$/i.test(String(measure));

export const categoryOf = ({ category, x }: AnalyticsPoint): string => category ?? x;

const isEmpty = (record: object | undefined) => !record || Object.keys(record).length === 0;

/** Whether the answer has a time in it: as a time dimension, or as an ordinary dimension of type "time". */
export const hasTimeAxis = ({ loadResponses }: AnalyticsResult): boolean => {
  const { timeDimensions, dimensions = {} } = loadResponses?.[0]?.annotation ?? {};
  return !isEmpty(timeDimensions) || Object.values(dimensions).some(({ type }) => type === 'time');
};

export const isByHourMinuteSecondSelected = ({ loadResponses }: AnalyticsResult): boolean =>
  ['hour', 'minute', 'second'].includes(loadResponses?.[0]?.query?.timeDimensions?.[0]?.granularity ?? '');

/**
 * One row for each group and time. Time dimensions have to be asked for by name; ordinary dimensions are there anyway.
 */
export const groupedByTime = (result: AnalyticsResult): readonly PivotRow[] => {
  const { dimensions = [], timeDimensions = [] } = result.loadResponses?.[0]?.query ?? {};
  const times = timeDimensions.flatMap(({ dimension, granularity }) =>
    granularity ? [`${dimension}.${granularity}`] : [],
  );
  if (times.length === 0) return result.pivot();
  return result.pivot({ x: [...dimensions, ...times], y: ['measures'], fillMissingDates: false });
};
