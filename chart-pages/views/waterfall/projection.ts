// Where each spectrum's line stands on the screen. A peak only ever rises: were it shifted sideways by its height,
// narrow peaks would turn into filled triangles.
import {
  default3DConfig,
  defaultWaterfallChartMargins,
  type WaterfallView,
} from '@/components/webview/contracts/waterfallView';

export interface View extends WaterfallView {
  lineGap: number;
  viewDistance: number;
}

export const defaultView: View = { ...default3DConfig, margins: defaultWaterfallChartMargins };

/** One line's place: its left end, its width, the height of its zero and that of its highest value. */
export interface Row {
  left: number;
  width: number;
  base: number;
  height: number;
  /** 0 in front, 1 at the back. */
  depth: number;
}

// The view's small angles stand for a tilt and a turn of six times as many degrees.
const slant = (angle: number) => Math.sin((Math.min(Math.max(angle, -15), 15) * 6 * Math.PI) / 180);

export const alphaRange: readonly [number, number] = [0.5, 13];
export const betaRange: readonly [number, number] = [-8, 8];

export const rowsOf = (
  { alpha, beta, margins, lineGap, viewDistance }: View,
  count: number,
  size: { width: number; height: number },
): Row[] => {
  const width = Math.max(40, size.width - margins.marginLeft - margins.marginRight);
  const height = Math.max(40, size.height - margins.marginTop - margins.marginBottom);
  const deep = Math.max(0, count - 1) * lineGap;
  const rise = Math.min(deep * slant(alpha), height * 0.72);
  const shift = Math.max(-0.45, Math.min(0.45, (deep * slant(beta)) / width)) * width;
  const front = width - Math.abs(shift);
  const start = margins.marginLeft + (shift < 0 ? -shift : 0);
  const eye = viewDistance * 0.6 + 0.4;
  const far = eye / (eye + 1);

  return Array.from({ length: count }, (_unused, index) => {
    const depth = count > 1 ? index / (count - 1) : 0;
    const scale = eye / (eye + depth);
    const way = (depth * scale) / far;
    return {
      left: start + shift * way + (front * (1 - scale)) / 2,
      width: front * scale,
      base: size.height - margins.marginBottom - rise * way,
      height: (height - rise) * scale,
      depth,
    };
  });
};
