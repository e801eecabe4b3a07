import { mixed, type Rgb, rgbOf } from '../../format/rgb';
import { ink, seriesColour } from '../../styles/palette';

const black: Rgb = [0, 0, 0];
const white: Rgb = [255, 255, 255];

/** Lines grow paler towards the back, so that the eye reads the depth. */
export const lineColours = (count: number, isMonochrome: boolean): Rgb[] =>
  Array.from({ length: count }, (_unused, index) => {
    const own = isMonochrome ? ink.primary : seriesColour(index);
    return mixed(rgbOf(own) ?? black, white, count > 1 ? (index / (count - 1)) * 0.55 : 0);
  });
