// How a waterfall stands in space until the user turns it.
interface ChartMargins {
  marginLeft: number;
  marginRight: number;
  marginTop: number;
  marginBottom: number;
}

/** How the spectra stand in space. */
export interface WaterfallView {
  alpha: number;
  beta: number;
  margins: ChartMargins;
}

export const default3DConfig = { alpha: 4.75, beta: 1.5, viewDistance: 5, lineGap: 15 } as const;

export const defaultWaterfallChartMargins: ChartMargins = {
  marginLeft: 60,
  marginRight: 25,
  marginTop: 23,
  marginBottom: 49,
};

export const defaultView: WaterfallView = {
  alpha: default3DConfig.alpha,
  beta: default3DConfig.beta,
  margins: defaultWaterfallChartMargins,
};
