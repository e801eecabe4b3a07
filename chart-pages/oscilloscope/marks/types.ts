// What lies over the lines of a chart, in the stored units of its data.
export type Mark =
  | {
      kind: 'upright';
      x: number;
      colour: string;
      label?: string;
      isDashed?: boolean;
      /** The label says what the tool is there for, so it moves down where another one stands. */
      isMeasure?: boolean;
    }
  | { kind: 'stretch'; from: number; to: number; colour: string; label?: string }
  | { kind: 'dot'; x: number; y: number; colour: string; label?: string };
