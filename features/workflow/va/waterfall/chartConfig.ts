import { defaultView, type WaterfallView } from '@/components/webview/contracts/waterfallView';

export const lineGapLimits = { min: 5, max: 30 } as const;
export const viewDistanceLimits = { min: 1, max: 10 } as const;

/**
 * Holds the view that the page reported last. It is only needed for the next data, so it is no state that would draw
 * the screen again.
 */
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
