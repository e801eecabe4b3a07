// Keeps the choice in view: when the sheet opens or is laid out anew, and after each unfolding.
import type { BottomSheetSectionListMethods } from '@gorhom/bottom-sheet';
import { useCallback, useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { type Debounced, debounce } from '@/core/utils/debounce';
import type { OrgChoice, OrgSection, SheetState } from './choice';
import { locationOf } from './rowLayout';

const unfoldingMs = 50;

export const useScrollToChoice = (shownSections: readonly OrgSection[], { choice, expandedSlug }: SheetState) => {
  const listRef = useRef<BottomSheetSectionListMethods>(null);
  // Lets the delayed scrolls read the sections and the choice as they are when the timer fires,
  // not as they were when it was set.
  const latest = useLatestRef({ shownSections, choice });

  const scrollTo = useCallback(
    (wanted: OrgChoice) => {
      const location = locationOf(latest.current.shownSections, wanted);
      if (location) listRef.current?.scrollToLocation({ ...location, animated: true });
      else console.warn(`scroll to org failed: slug: ${wanted.orgSlug} not found!`);
    },
    [latest],
  );

  const scrollSoon = useRef<Debounced<[]>>(undefined);
  useEffect(() => {
    // Layouts in quick succession end in one scroll, after 100 ms of quiet or after 500 ms at the
    // latest.
    const scrollToPending = debounce(() => latest.current.choice && scrollTo(latest.current.choice), 100, {
      maxWaitMs: 500,
    });
    scrollSoon.current = scrollToPending;
    // A scroll still waiting when the sheet goes away is dropped.
    return scrollToPending.cancel;
  }, [latest, scrollTo]);
  const onLayout = useCallback(() => scrollSoon.current?.(), []);

  // Starts with the organisation unfolded on opening, so the effect's first run does nothing and
  // that scroll is left to `onLayout`.
  const lastExpanded = useRef(expandedSlug);
  useEffect(() => {
    if (lastExpanded.current === expandedSlug) return undefined;
    lastExpanded.current = expandedSlug;
    // Without a `suborgSlug` the target is the header. Folding leaves `expandedSlug` undefined and
    // scrolls nowhere, and another change within the 50 ms clears this timer.
    const timer = setTimeout(() => expandedSlug && scrollTo({ orgSlug: expandedSlug }), unfoldingMs);
    return () => clearTimeout(timer);
  }, [expandedSlug, scrollTo]);

  return { listRef, onLayout };
};
