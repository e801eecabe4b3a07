import { defaultView, type WaterfallView } from '@/components/webview/contracts/waterfallView';

export const lineGapLimits = { min: 5, max: 30 } as const;
export const viewDistanceLimits = { min: 1, max: 10 } as const;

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
