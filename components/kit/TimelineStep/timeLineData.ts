// Where the steps of a timeline lie, by step index. Screens hold the list; every change gives a new one.

export type TimelineEntry = {
  /** Top of the connector: the place of the step before. */
  y1: number;
  /** Place of this step. */
  y2: number;
  isVisible?: boolean;
};

/** A step that was never laid out has no entry. */
export type TimeLineData = (TimelineEntry | undefined)[];

const copyOf = (data: TimeLineData): TimeLineData => Array.from(data, entry => entry && { ...entry });

export const getUpdatedTimeLineData = (
  data: TimeLineData,
  stepIndex: number,
  y: number,
  defaultVisibility?: boolean,
): TimeLineData => {
  const next = copyOf(data);
  next[stepIndex] = { isVisible: defaultVisibility, ...next[stepIndex], y1: next[stepIndex - 1]?.y2 ?? 0, y2: y };
  return next;
};

export const getUpdatedTimeLineVisibility = (
  data: TimeLineData,
  stepIndex: number,
  isVisible: boolean,
): TimeLineData => {
  const next = copyOf(data);
  next[stepIndex] = { ...(next[stepIndex] ?? { y1: 0, y2: 0 }), isVisible };
  return next;
};
