// Two canvases on top of each other: floor and scales below, the lines above.
import { drawAxes } from './drawAxes';
import { drawLines } from './drawLines';
import { lineColours } from './lineColours';
import { type Row, rowsOf, type View } from './projection';
import type { Range, Spectrum } from './spectra';

export interface Scene {
  spectra: readonly Spectrum[];
  x: Range;
  y: Range;
  view: View;
  isMonochrome: boolean;
  xUnit: string;
  yUnit: string;
}

interface Painter {
  /**
   * Returns the rows it used, so that the caller can match a touch to the lines as they were
   * painted.
   */
  paint: (scene: Scene) => Row[];
  close: () => void;
}

const layer = (element: HTMLElement): HTMLCanvasElement => {
  const canvas = document.createElement('canvas');
  canvas.style.cssText = 'position:absolute;top:0;left:0;width:100%;height:100%';
  // The order of appending decides the stacking: the canvas added later lies on top.
  element.append(canvas);
  return canvas;
};

const fit = (canvas: HTMLCanvasElement, width: number, height: number) => {
  // Setting a canvas size clears the canvas and resets its context even if the number is the same,
  // so it is only set when it differs.
  if (canvas.width !== width) canvas.width = width;
  if (canvas.height !== height) canvas.height = height;
};

export const createPainter = (element: HTMLElement): Painter => {
  const floor = layer(element);
  const lines = layer(element);
  let picture: ImageData | null = null;

  return {
    paint: ({ spectra, x, y, view, isMonochrome, xUnit, yUnit }) => {
      const size = { width: element.clientWidth, height: element.clientHeight };
      // Above 2 the ratio is capped, because the work grows with its square: 3 would mean 2.25
      // times the pixels of 2.
      const scale = Math.min(window.devicePixelRatio || 1, 2);
      const [width, height] = [Math.round(size.width * scale), Math.round(size.height * scale)];
      const rows = rowsOf(view, spectra.length, size);
      const floorContext = floor.getContext('2d');
      const linesContext = lines.getContext('2d');
      // An element without a size can't be painted, and createImageData throws for a width or
      // height of 0. The rows are still returned.
      if (!floorContext || !linesContext || width === 0 || height === 0) return rows;
      fit(floor, width, height);
      fit(lines, width, height);

      // Sets the scale outright instead of multiplying it, so repeated paints don't add up.
      floorContext.setTransform(scale, 0, 0, scale, 0, 0);
      floorContext.clearRect(0, 0, size.width, size.height);
      drawAxes(floorContext, { rows, x, y, xUnit, yUnit });

      // The buffer is kept between paints of the same size. Old pixels don't matter, as drawLines
      // begins by zeroing them all.
      if (picture?.width !== width || picture.height !== height) picture = linesContext.createImageData(width, height);
      // The array is a view on the picture's own memory, so drawing into it changes the picture
      // without a copy.
      drawLines(new Uint32Array(picture.data.buffer), width, height, {
        spectra,
        rows,
        colours: lineColours(spectra.length, isMonochrome),
        x,
        y,
        scale,
      });
      // This replaces pixels instead of blending them, so no clearing is needed. Where no line was
      // drawn they are transparent and the floor shows through.
      linesContext.putImageData(picture, 0, 0);
      return rows;
    },
    close: () => {
      floor.remove();
      lines.remove();
    },
  };
};
