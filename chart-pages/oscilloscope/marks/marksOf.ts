// Which marks the tools that are switched on put over the chart.
import { DomainType } from '@/core/config/enums';
import { getConvertedFreqValue } from '@/core/signal/units';
import { nearestTo, placeOf, type Point } from '../../charts/thinning';
import { shortNumber } from '../../format/numbers';
import { severityColours } from '../../styles/palette';
import { xUnit, yFactor } from '../state/display';
import { nowhere, type PageState } from '../state/types';
import { findPeaks } from './peaks';
import type { Mark } from './types';

type Reach = readonly [number, number];

const ink = { tool: '#b3261e', side: '#7a5195', window: '#2e639e', marker: '#00796b' };

const frequencyLabel = (hertz: number, state: PageState): string => {
  const unit = xUnit(state);
  const value = getConvertedFreqValue(hertz, 'Hz', unit, { appliedHz: state.speedHz });
  return `${Number(value.toFixed(2))} ${unit}`;
};

const bandMarks = ({ bands }: PageState): Mark[] =>
  bands.map(({ name, frequencyRange: [from, to], alertState }) => ({
    kind: 'stretch',
    from,
    to,
    colour: severityColours[alertState ?? ''] ?? '#6fa8dc',
    label: name,
  }));

const peakMarks = (state: PageState, [from, to]: Reach): Mark[] => {
  const { peaks, series } = state;
  if (!peaks.isOn) return [];
  const factor = yFactor(state);
  const marks = series.flatMap(({ points, colour, isShown }) =>
    isShown
      ? findPeaks(points, from, to, peaks.count).map(([x, y]) => ({
          kind: 'dot' as const,
          x,
          y,
          colour,
          label: `${frequencyLabel(x, state)}\n${shortNumber(y * factor)}`,
        }))
      : [],
  );
  // A high peak keeps its label beside a low one of another line.
  return marks.sort((one, other) => other.y - one.y);
};

/**
 * The highest point near a harmonic. Its peak may lie beside the exact frequency, since a machine's speed varies a
 * little.
 */
const heightAt = (points: readonly Point[], x: number, slack: number): Point | undefined => {
  let best = nearestTo(points, x);
  for (let place = placeOf(points, x - slack); place < points.length && points[place]![0] <= x + slack; place += 1)
    if (!best || points[place]![1] > best[1]) best = points[place];
  return best;
};

const harmonicMarks = (state: PageState, [, to]: Reach): Mark[] => {
  const { isOn, count, firstHz } = state.harmonics;
  if (!isOn || firstHz <= 0) return [];
  const marks: Mark[] = [];
  for (let order = 1; order <= count && order * firstHz <= to; order += 1) {
    const x = order * firstHz;
    const label = order === 1 ? frequencyLabel(x, state) : `${order}x`;
    marks.push({ kind: 'upright', x, colour: ink.tool, label, isDashed: order > 1 });
    for (const { points, colour, isShown } of state.series) {
      const spacing = points.length > 1 ? points[1]![0] - points[0]![0] : 0;
      const point = isShown ? heightAt(points, x, spacing * 1.5) : undefined;
      if (point) marks.push({ kind: 'dot', x: point[0], y: point[1], colour });
    }
  }
  return marks;
};

const sidebandMarks = (state: PageState): Mark[] => {
  const { isEnabled, isCFLocked, carrierHz, lowerHz, upperHz } = state.sidebands;
  if (!isEnabled || carrierHz < 0) return [];
  const label = `CF ${frequencyLabel(carrierHz, state)}`;
  const carrier = { kind: 'upright' as const, x: carrierHz, colour: ink.tool, label };
  if (!isCFLocked || lowerHz === nowhere || upperHz === carrierHz) return [carrier];
  // One label for all three lines: labels below each other would cover the top of the carrier's peak.
  return [
    { ...carrier, label: `${label} \u00b1 ${frequencyLabel(upperHz - carrierHz, state)}` },
    { kind: 'upright', x: lowerHz, colour: ink.side, isDashed: true },
    { kind: 'upright', x: upperHz, colour: ink.side, isDashed: true },
  ];
};

const timeText = (us: number): string =>
  Math.abs(us) >= 1e6 ? `${shortNumber(us / 1e6)} s` : `${shortNumber(us / 1000)} ms`;

/** A length of time and how often it fits into a second. */
const repeatLabel = (us: number): string => (us > 0 ? `${timeText(us)} | ${shortNumber(1e6 / us)} Hz` : timeText(us));

const windowMarks = ({ windows }: PageState): Mark[] =>
  windows.isOn && windows.widthUs > 0
    ? Array.from({ length: windows.count }, (_, place) => ({
        kind: 'stretch' as const,
        from: windows.startUs + place * windows.widthUs,
        to: windows.startUs + (place + 1) * windows.widthUs,
        colour: place % 2 === 0 ? ink.window : '#6fa8dc',
        label: place === 0 ? repeatLabel(windows.widthUs) : undefined,
      }))
    : [];

const markerMarks = ({ markers, timeBase }: PageState): Mark[] => {
  const { isOn, initialTS, finalTS, isInitialLocked, isFinalLocked } = markers;
  if (!isOn || initialTS === nowhere) return [];
  return [
    {
      kind: 'upright',
      x: initialTS,
      colour: ink.marker,
      label: timeText(initialTS - timeBase.startUs),
      isDashed: !isInitialLocked,
    },
    {
      kind: 'upright',
      x: finalTS,
      colour: ink.tool,
      label: `\u0394 ${repeatLabel(Math.abs(finalTS - initialTS))}`,
      isDashed: !isFinalLocked,
      isMeasure: true,
    },
  ];
};

const newestMark = (state: PageState): Mark[] => {
  const [series] = state.series;
  const last = series?.points.at(-1);
  if (!series || !last) return [];
  const label = `${shortNumber(last[1])} ${state.unit}`.trim();
  return [{ kind: 'dot', x: last[0], y: last[1], colour: series.colour, label }];
};

/** `shown` is the stretch of the x axis in view. */
export const marksOf = (state: PageState, shown: Reach): Mark[] => {
  if (state.isSingleValue) return newestMark(state);
  if (state.domain === DomainType.TIME)
    return state.series.some(({ isShown }) => isShown) ? [...windowMarks(state), ...markerMarks(state)] : [];
  // In order of importance: where labels would cover each other, only the first one is drawn.
  return [...sidebandMarks(state), ...harmonicMarks(state, shown), ...peakMarks(state, shown), ...bandMarks(state)];
};
