// What the builders of charts take and make.

interface ColourSetting {
  hex?: string;
}

export interface SeriesSetting {
  name?: string;
  type?: string;
  title?: string;
  label?: string;
  color?: string | ColourSetting;
  yAxis?: {
    title?: string;
    tickInterval?: number | string;
    opposit?: boolean;
    hide?: boolean;
    min?: number;
    max?: number;
  };
}

export interface DataSettings {
  lineData?: readonly { seriesName: string; color?: string }[];
  [seriesId: string]: unknown;
}

export interface GridSetting {
  disable?: boolean;
  width?: number;
}

/** How the portal's editors want a widget drawn. Single slices have entries under their own names. */
export interface ChartSettings {
  options3d?: { enabled?: boolean; alpha?: number; depth?: number; beta?: number };
  marker?: unknown;
  labelDirection?: number;
  dataSettings?: DataSettings;
  xAxisTitle?: string;
  yAxisTitle?: string;
  yAxis?: { label?: string };
  grid?: GridSetting;
  crosshair?: { enable?: boolean; color?: ColourSetting };
  singleYAxis?: boolean;
  singleYAxisTitle?: string;
  chartHeight?: number;
  title?: string;
  enable3d?: boolean;
  innerSize?: number;
  /** Pies know legends under one name, donuts under the other. */
  legands?: boolean;
  legends?: boolean;
  dataLabelType?: string;
  dataSetting?: boolean;
  min?: number;
  max?: number;
  unit?: string;
  decimalPointResolution?: number;
  backgroundColor?: string;
  color?: string;
  critical?: SeriesSetting;
  high?: SeriesSetting;
  healthy?: SeriesSetting;
  [category: string]: unknown;
}

export const colourIn = (color: SeriesSetting['color']): string | undefined =>
  (typeof color === 'object' ? color.hex : color) || undefined;
