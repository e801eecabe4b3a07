// How a narrowband is written on its card.
import { toSafeNumber } from '@/core/utils/numbers';
import { type NarrowbandAlerts, type NarrowbandConfig, NBAlertLevelType } from '@/features/device/records/public';

const decimals = 4;
const shown = (value: unknown) => toSafeNumber(value, decimals);

/** The list stands for one axis, so its letter at the end says nothing. */
export const bandName = ({ name }: NarrowbandConfig): string => name.slice(0, -3);

/** In orders where the machine's speed is known, else in Hz. */
export const bandRange = ({ cfmin, cfmax, fmin, fmax }: NarrowbandConfig): string => {
  if (cfmin && cfmax) return `${shown(cfmin)}-${shown(cfmax)} X`;
  if (fmin != null || fmax != null) return `${shown(fmin)} -${shown(fmax)} Hz`;
  return '0-0';
};

const thresholdText = (value: unknown) => (value != null && Number(value) >= 0 ? String(shown(value)) : '--');

export const thresholds = (alerts: NarrowbandAlerts | null | undefined) =>
  Object.values(NBAlertLevelType).map(level => ({ level, text: thresholdText(alerts?.[level]) }));
