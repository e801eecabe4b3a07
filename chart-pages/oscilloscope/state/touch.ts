// What a finger on the chart moves. It always holds to a measured point: cursors between two points would mean nothing.
import { DomainType } from '@/core/config/enums';
import type { PageState, Touched } from './types';

export interface Grip {
  /** Where the finger came down. */
  startX: number;
  /**
   * Start of the windows if the finger came down on them: it then slides them. Null elsewhere, where it draws new ones.
   */
  slidesFrom: number | null;
}

export const gripOf = ({ windows }: PageState, x: number): Grip => {
  const isOnWindows = x >= windows.startUs && x <= windows.startUs + windows.count * windows.widthUs;
  return { startX: x, slidesFrom: isOnWindows ? windows.startUs : null };
};

const hasFreeTool = ({ domain, harmonics, sidebands, windows, markers }: PageState): boolean =>
  domain === DomainType.TIME
    ? windows.isOn || (markers.isOn && !markers.isFinalLocked)
    : (harmonics.isOn && !harmonics.isLocked) || isPlacingSidebands({ sidebands });

/** Notes whether the next touch moves a tool instead of the view. */
export const withPlacing = (state: PageState): PageState => {
  const isPlacing = hasFreeTool(state);
  return state.isPlacing === isPlacing ? state : { ...state, isPlacing };
};

/** The carrier and its neighbours may stand anywhere along the axis, so only the finger's x counts. */
export const isPlacingSidebands = ({ sidebands }: Pick<PageState, 'sidebands'>): boolean =>
  sidebands.isEnabled && !(sidebands.isCFLocked && sidebands.isSBLocked);

const moveWindows = (state: PageState, x: number, { startX, slidesFrom }: Grip): PageState => {
  const { windows } = state;
  if (slidesFrom !== null) return { ...state, windows: { ...windows, startUs: slidesFrom + x - startX } };
  if (x === startX) return state;
  return { ...state, windows: { ...windows, startUs: Math.min(x, startX), widthUs: Math.abs(x - startX) } };
};

const moveMarker = (state: PageState, x: number): PageState => {
  const { markers } = state;
  return { ...state, markers: { ...markers, ...(markers.isInitialLocked ? { finalTS: x } : { initialTS: x }) } };
};

/** Both sidebands stand equally far from their carrier, and both must be in view. */
const moveSidebands = (state: PageState, x: number, [from, to]: readonly [number, number]): PageState => {
  const { sidebands } = state;
  if (!sidebands.isCFLocked) return { ...state, sidebands: { ...sidebands, carrierHz: x } };
  const distance = Math.abs(x - sidebands.carrierHz);
  const [lowerHz, upperHz] = [sidebands.carrierHz - distance, sidebands.carrierHz + distance];
  return lowerHz < from || upperHz > to ? state : { ...state, sidebands: { ...sidebands, lowerHz, upperHz } };
};

export const touch = (before: PageState, touched: Touched, grip: Grip, shown: readonly [number, number]): PageState => {
  const state = { ...before, touched };
  if (!state.isPlacing) return state;
  if (state.domain === DomainType.TIME)
    return state.windows.isOn ? moveWindows(state, touched.x, grip) : moveMarker(state, touched.x);
  const keyed = { ...state, touchedKey: state.series[touched.series]?.key || state.touchedKey };
  if (isPlacingSidebands(keyed)) return moveSidebands(keyed, touched.x, shown);
  return {
    ...keyed,
    harmonics: { ...keyed.harmonics, firstHz: touched.x, pointIndex: touched.point, isFromApp: false },
  };
};
