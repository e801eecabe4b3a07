import { textOf } from '../../format/text';
import { frequencyText } from '../../format/units';
import { eventToStartWith } from './pickEvent';
import type { TrendlineState } from './state';

/**
 * The peak is that of the newest event, and so is the speed from which its orders count. Beside the spectrum of another
 * event the line says so.
 */
export const peakText = (
  { peakHz, frequencyUnit, speedHz, lines }: TrendlineState,
  shownEventID: unknown,
): string | null => {
  if (!peakHz) return null;
  const newest = eventToStartWith(lines, null);
  const isShown = shownEventID === null || textOf(newest?.eventID) === textOf(shownEventID);
  const name = isShown ? 'Peak frequency' : 'Peak frequency of the newest event';
  return `${name}: ${frequencyText(peakHz, frequencyUnit, newest?.speedHz || speedHz)}`;
};
