// The tools of a waveform. Windows are equally long stretches side by side, such as the turns of a shaft: their length
// tells how often something repeats. Markers measure from one moment to another.
import { typeDeltaMarkersLockedData } from '@/components/webview/chartPage/messages';
import type {
  DeltaMarkersConfig,
  DeltaMarkersLockedData,
  SlidingWindowConfig,
} from '@/components/webview/contracts/analysis';
import type { Post } from './tools';
import { nowhere, type PageState } from './types';

const reachOf = ({ series }: PageState): readonly [number, number] => {
  const lines = series.map(({ points }) => points).filter(points => points.length > 0);
  if (lines.length === 0) return [0, 0];
  return [Math.min(...lines.map(line => line[0]![0])), Math.max(...lines.map(line => line.at(-1)![0]))];
};

/** Until somebody moves them, the windows share the middle half of the waveform. */
export const placeWindows = (state: PageState, { isEnabled, count }: SlidingWindowConfig): PageState => {
  const { windows } = state;
  if (!isEnabled) return { ...state, windows: { ...windows, isOn: false, count } };
  const [from, to] = reachOf(state);
  const isInside = windows.widthUs > 0 && windows.startUs >= from && windows.startUs < to;
  const place = isInside
    ? { startUs: windows.startUs, widthUs: windows.widthUs }
    : { startUs: from + (to - from) / 4, widthUs: (to - from) / 2 / Math.max(1, count) };
  return { ...state, windows: { isOn: true, count, ...place } };
};

export const placeMarkers = (
  state: PageState,
  { isEnabled, initialLocked, finalLocked }: DeltaMarkersConfig,
  shared?: DeltaMarkersLockedData,
): PageState => {
  const [from, to] = reachOf(state);
  const within = (time: number, share: number) => (time >= from && time <= to ? time : from + (to - from) * share);
  const places = shared ?? {
    initialTS: within(state.markers.initialTS, 1 / 3),
    finalTS: within(state.markers.finalTS, 2 / 3),
  };
  const locks = { isInitialLocked: initialLocked, isFinalLocked: finalLocked };
  return { ...state, markers: { isOn: isEnabled, ...locks, ...(to > from ? places : unplaced) } };
};

const unplaced: DeltaMarkersLockedData = { initialTS: nowhere, finalTS: nowhere };

export const applyMarkers = (state: PageState, config: DeltaMarkersConfig, post: Post): PageState => {
  const next = placeMarkers(state, config);
  const { initialTS, finalTS } = next.markers;
  if (config.isEnabled && config.initialLocked && config.finalLocked && initialTS !== nowhere)
    post(typeDeltaMarkersLockedData, { initialTS, finalTS });
  return next;
};
