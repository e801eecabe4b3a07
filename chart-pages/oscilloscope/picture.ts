// What of the page's state the lines depend on. Tools that move leave the lines alone.
import { useState } from 'preact/hooks';
import { DomainType } from '@/core/config/enums';
import type { MakePlan } from '../charts/plan';
import { readingsPlan } from './plans/readingsPlan';
import type { Line } from './plans/shared';
import { spectrumPlan } from './plans/spectrumPlan';
import { wavePlan } from './plans/wavePlan';
import { scaled, xFactor, yFactor } from './state/display';
import type { PageState } from './state/types';

const pictureKeys = [
  'series',
  'domain',
  'isPlacing',
  'unit',
  'timeBase',
  'frequencyUnit',
  'speedHz',
  'valueType',
  'yRange',
  'isSingleValue',
  'normalOperationDelta',
  'isLandscape',
  'intervalMs',
] as const;

/** The latest state that looks different from the one before. */
export const usePicture = (state: PageState): PageState => {
  const [picture, setPicture] = useState(state);
  if (!pictureKeys.some(key => picture[key] !== state[key])) return picture;
  setPicture(state);
  return state;
};

export const planOf = (state: PageState): MakePlan => {
  const [byX, byY] = [xFactor(state), yFactor(state)];
  const lines = state.series
    .filter(({ isShown }) => isShown)
    .map(({ name, colour, points }): Line => ({ name, colour, points: scaled(points, byX, byY) }));
  if (state.isSingleValue) return room => readingsPlan(state, lines, room);
  return room => (state.domain === DomainType.TIME ? wavePlan : spectrumPlan)(state, lines, room);
};
