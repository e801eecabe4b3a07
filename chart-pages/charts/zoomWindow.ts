/** The part of an axis that shows, in percent of the whole. */
export interface ZoomWindow {
  start: number;
  end: number;
}

export const wholeRange: ZoomWindow = { start: 0, end: 100 };

export const isWhole = ({ start, end }: ZoomWindow): boolean => start <= 0.01 && end >= 99.99;

/**
 * The window after fingers have moved on the axis. Places are shares of its length: what lay under the fingers' middle
 * stays under it, and what they draw apart grows by so much.
 */
export const movedWindow = (
  { start, end }: ZoomWindow,
  from: number,
  to: number,
  growth: number,
  leastSpan: number,
): ZoomWindow => {
  const span = end - start;
  const next = Math.min(100, Math.max(leastSpan, span / growth));
  const under = start + span * from;
  const begin = Math.min(Math.max(0, under - next * to), 100 - next);
  return { start: begin, end: begin + next };
};
