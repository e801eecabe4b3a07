/*
 * Gives each line of a waterfall its colour as three channel numbers, from the palette or from one
 * single ink, and fades it towards white by its place.
 */
import { ink, seriesColours } from '../../styles/palette';

type Rgb = readonly [number, number, number];

/**
 * Expects a # and six hex digits: '#1a2b3c' gives [26, 43, 60].
 */
const rgbOf = (colour: string): Rgb => [1, 3, 5].map(place => Number.parseInt(colour.slice(place, place + 2), 16)) as unknown as Rgb;

/** Lines grow paler towards the back, so that the eye reads the depth. */
export const lineColours = (count: number, isMonochrome: boolean): Rgb[] =>
  Array.from({ length: count }, (_unused, index) => {
    const own = rgbOf(isMonochrome ? ink.primary : (seriesColours[index % seriesColours.length] ?? ink.primary));
    // Three lines get 0, 0.275 and 0.55. A single line would divide zero by zero, so it keeps its
    // full colour.
    const paleness = count > 1 ? (index / (count - 1)) * 0.55 : 0;
    // Moves each channel part of the way to 255: 100 at 0.55 becomes 185.
    return own.map(channel => Math.round(channel + (255 - channel) * paleness)) as unknown as Rgb;
  });
