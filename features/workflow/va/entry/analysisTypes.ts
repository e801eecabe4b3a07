import { VASource } from '../vaSource';

export type AnalysisType = 'VA' | 'TA/Waterfall' | 'TA/OrbitPlot';

const sources = new Map<string | undefined, VASource>([
  ['TA/Waterfall', VASource.WATERFALL_CHART],
  ['TA/OrbitPlot', VASource.ORBIT_PLOT],
]);

export const sourceOf = (type?: string): VASource => sources.get(type) ?? VASource.CLOUD_ONLY;
