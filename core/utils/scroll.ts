// Scrolls a list or a scroll view that may have gone meanwhile.
interface ScrollTarget {
  scrollTo?(target: { y: number; animated: boolean }): void;
  scrollToOffset?(target: { offset: number; animated: boolean }): void;
  scrollToIndex?(target: { index: number; animated: boolean }): unknown;
  scrollToEnd?(target: { animated: boolean }): unknown;
  getAbsoluteLastScrollOffset?(): number;
}

interface ScrollRequest {
  /** a row on lists, a height on scroll views */
  toOffset?: number;
  toEnd?: boolean;
  toTop?: boolean;
  toTopY?: number;
  /** For new content: a glide would show its middle first. */
  atOnce?: boolean;
}

const toHeight = (view: ScrollTarget, height: number, animated: boolean): void => {
  if (view.scrollToOffset) view.scrollToOffset({ offset: height, animated });
  else view.scrollTo?.({ y: height, animated });
};

export const safeScrollTo = (reference: { current: unknown } | null | undefined, request: ScrollRequest): void => {
  const view = reference?.current as ScrollTarget | null | undefined;
  if (!view) return;
  const { toOffset, toEnd, toTop, toTopY, atOnce } = request;
  const animated = !atOnce;
  if (toOffset !== undefined) {
    if (toOffset > 0 && view.scrollToIndex) view.scrollToIndex({ index: toOffset, animated });
    else toHeight(view, toOffset, animated);
  } else if (toEnd) view.scrollToEnd?.({ animated });
  else if (toTop) toHeight(view, toTopY ?? 0, animated);
};

/** iOS leaves a list pulled down after a refresh. One that was scrolled on meanwhile, or never pulled, stays. */
export const letGoOfPull = (reference: { current: unknown }): void => {
  const offset = (reference.current as ScrollTarget | null)?.getAbsoluteLastScrollOffset?.() ?? 0;
  if (offset <= 0) safeScrollTo(reference, { toTop: true, atOnce: true });
};
