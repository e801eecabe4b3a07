// How a waterfall stands in space until the user turns it.
export const default3DConfig = { alpha: 4.75, beta: 1.5, viewDistance: 5, lineGap: 15 } as const;
export const lineGapLimits = { min: 5, max: 30 } as const;
export const viewDistanceLimits = { min: 1, max: 10 } as const;

export interface ChartMargins {
  marginLeft: number;
  marginRight: number;
  marginTop: number;
  marginBottom: number;
}

export const defaultWaterfallChartMargins: ChartMargins = {
  marginLeft: 60,
  marginRight: 25,
  marginTop: 23,
  marginBottom: 49,
};

export interface WaterfallView {
  alpha: number;
  beta: number;
  margins: ChartMargins;
}

export const defaultView: WaterfallView = {
  alpha: default3DConfig.alpha,
  beta: default3DConfig.beta,
  margins: defaultWaterfallChartMargins,
};

/** The view that the page reported last. It matters only for the next data, so a change of it draws nothing anew. */
export const holdView = () => {
  let view = defaultView;
  return {
    get: () => view,
    change: (change: Partial<WaterfallView>) => {
      view = { ...view, ...change };
    },
  };
};

export type HeldView = ReturnType<typeof holdView>;
