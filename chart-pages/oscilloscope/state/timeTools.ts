// The tools of a waveform. Windows are equally long stretches side by side, such as the turns of a shaft: their length
// tells how often something repeats. Markers measure from one moment to another.
import { typeDeltaMarkersLockedData } from '@/components/webview/chartPage/messages';
import type {
  DeltaMarkersConfig,
  DeltaMarkersLockedData,
  SlidingWindowConfig,
} from '@/components/webview/contracts/analysis';
import { DomainType } from '@/core/config/enums';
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
  if (!isEnabled || state.domain !== DomainType.TIME)
    return { ...state, windows: { ...windows, isOn: isEnabled, count } };
  const [from, to] = reachOf(state);
  const isInside = windows.widthUs > 0 && windows.startUs >= from && windows.startUs < to;
  const place = isInside
    ? { startUs: windows.startUs, widthUs: windows.widthUs }
    : { startUs: from + (to - from) / 4, widthUs: (to - from) / 2 / Math.max(1, count) };
  return { ...state, windows: { isOn: true, count, ...place } };
};

/** Another event has another start time. The tools keep their distance from it. */
export const moveAlong = (state: PageState): PageState => {
  const { markers, windows, toolsFromUs } = state;
  const [from, to] = reachOf(state);
  if (to <= from) return state;
  const shift = toolsFromUs === nowhere ? 0 : from - toolsFromUs;
  const moved = (time: number) => (time === nowhere ? nowhere : time + shift);
  return {
    ...state,
    toolsFromUs: from,
    windows: { ...windows, startUs: windows.startUs + shift },
    markers: { ...markers, initialTS: moved(markers.initialTS), finalTS: moved(markers.finalTS) },
  };
};

/** Markers that nobody has placed yet part the waveform into three. */
export const placeMarkers = (
  state: PageState,
  { isEnabled, initialLocked, finalLocked }: DeltaMarkersConfig,
  shared: DeltaMarkersLockedData = state.markers,
): PageState => {
  const markers = { ...state.markers, isOn: isEnabled, isInitialLocked: initialLocked, isFinalLocked: finalLocked };
  const [from, to] = reachOf(state);
  // The markers may be switched on before the waveform has arrived. They are placed when it is there.
  if (!isEnabled || to <= from || state.domain !== DomainType.TIME) return { ...state, markers };
  const within = (time: number, share: number) =>
    time >= from && time <= to ? time : from + Math.round((to - from) * share);
  const places = { initialTS: within(shared.initialTS, 1 / 3), finalTS: within(shared.finalTS, 2 / 3) };
  return { ...state, markers: { ...markers, ...places } };
};

export const tellMarkers = ({ markers }: PageState, post: Post) => {
  const { isOn, isInitialLocked, isFinalLocked, initialTS, finalTS } = markers;
  if (isOn && isInitialLocked && isFinalLocked && initialTS !== nowhere)
    post(typeDeltaMarkersLockedData, { initialTS, finalTS });
};

export const applyMarkers = (state: PageState, config: DeltaMarkersConfig, post: Post): PageState => {
  const next = placeMarkers(state, config);
  tellMarkers(next, post);
  return next;
};
