// Lines of one direction share a family of colours, on every chart of the analysis.
const families = {
  horizontal: ['#21436C', '#6394cf', '#0c1827', '#b1c9e7', '#21436C'],
  vertical: ['#53CCD1', '#008000', '#0b2728', '#c3edef', '#53CCD1'],
  axial: ['#A1B64F', '#b54f4f', '#b59c4f', '#4fb54f', '#A1B64F'],
  trace: ['#994d00', '#c6538c', '#a31aff', '#FF00FF', '#FF00FF'],
  energy: ['#3134D7', '#8533d7', '#33d7ae', '#5c33d7', '#3134D7'],
} as const;

const directions = ['horizontal', 'vertical', 'axial'] as const;

/** `seriesNumber` counts from 1; every number beyond the family's four takes its last colour. */
export const getVASeriesColor = (name: string, seriesNumber?: number, isTrace = false): string => {
  const direction = directions.find(word => name.toLowerCase().includes(word));
  const family = families[direction ?? (isTrace ? 'trace' : 'energy')];
  return family[(seriesNumber ?? 0) - 1] ?? family[4];
};
