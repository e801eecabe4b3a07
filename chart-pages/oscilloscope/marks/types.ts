// What lies over the lines of a chart, in the stored units of its data.
export type Mark =
  | { kind: 'upright'; x: number; colour: string; label?: string; isDashed?: boolean }
  | { kind: 'stretch'; from: number; to: number; colour: string; label?: string }
  | { kind: 'dot'; x: number; y: number; colour: string; label?: string };
