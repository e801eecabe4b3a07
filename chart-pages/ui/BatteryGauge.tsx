/** @jsxImportSource preact */
import { Colors } from '@/components/theme/Colors';
import { ink } from '../styles/palette';

/**
 * Each bound belongs to the worse colour: 0.1 is still critical and 0.25 still high, while 0.26
 * gets the third colour. The level comes in as passed, not clamped as the width of the fill is, so
 * 1.4 draws a full bar of 106 in the third colour.
 */
const colourAt = (level: number) =>
  level <= 0.1 ? Colors.severityCritical : level <= 0.25 ? Colors.severityHigh : Colors.alarmFixed;

/** A battery filled to a level from 0 to 1; empty and unnamed without one. */
export const BatteryGauge = ({ level }: { level?: number }) => (
  <div class="battery">
    <svg
      viewBox="0 0 132 60"
      width="132"
      height="60"
      role="img"
      aria-label={level === undefined ? 'Battery level unknown' : `Battery ${Math.round(level * 100)} percent`}
    >
      <rect x="2" y="2" width="118" height="56" rx="10" fill="none" stroke={ink.line} stroke-width="3" />
      <rect x="123" y="20" width="7" height="20" rx="3" fill={ink.line} />
      {level !== undefined && (
        <rect x="8" y="8" width={106 * Math.min(1, Math.max(0, level))} height="44" rx="5" fill={colourAt(level)} />
      )}
    </svg>
    <strong>{level === undefined ? '--' : `${Math.round(level * 100)} %`}</strong>
  </div>
);
