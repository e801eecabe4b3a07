/*
 * Maps each kind of analysis to the source that its controller starts with; an undefined type
 * counts as 'VA'.
 */
import { VASource } from '../vaSource';

export type AnalysisType = 'VA' | 'TA/Waterfall' | 'TA/OrbitPlot';

const sources: Readonly<Record<AnalysisType, VASource>> = {
  VA: VASource.CLOUD_ONLY,
  'TA/Waterfall': VASource.WATERFALL_CHART,
  'TA/OrbitPlot': VASource.ORBIT_PLOT,
};

export const sourceOf = (type: AnalysisType = 'VA'): VASource => sources[type];
