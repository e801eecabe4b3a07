import { Colors } from '@/components/theme/Colors';

// Charts are looked at for long: few strong colours, quiet lines around them.
export const ink = {
  text: Colors.primaryText,
  quiet: '#6b7078',
  line: '#d5d9df',
  grid: '#eceef1',
  ground: Colors.background,
  soft: Colors.backgroundSecondary,
  primary: Colors.primary,
  primaryPale: '#e4edf7',
  error: Colors.error,
} as const;

// Told apart by hue and by lightness, so that they hold for most colour-blind eyes too.
export const seriesColours = [
  '#2e639e',
  '#e58a2b',
  '#1fa3a8',
  '#8a5fb0',
  '#5c9e4c',
  '#c9546c',
  '#8b7355',
  '#6fa8dc',
] as const;

export const seriesColour = (index: number): string => seriesColours[index % seriesColours.length] ?? seriesColours[0];

export const severityColours: Record<string, string> = {
  ALERT_FATAL: Colors.severityCritical,
  ALERT_ERROR: Colors.severityHigh,
  ALERT_WARNING: Colors.severityModerate,
  ALERT_LOW: Colors.alertLow,
  ALERT_NONE: Colors.alarmFixed,
};

export const severityNames: Record<string, string> = {
  ALERT_FATAL: 'Critical',
  ALERT_ERROR: 'High',
  ALERT_WARNING: 'Moderate',
  ALERT_LOW: 'Low',
  ALERT_NONE: 'No Alarms',
};

export const fontFamily = 'Poppins, system-ui, -apple-system, Roboto, sans-serif';
