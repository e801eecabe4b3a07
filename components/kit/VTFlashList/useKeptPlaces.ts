import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { hasSameItems } from '@/components/hooks/useChangeEffect';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { msSinceLastPress } from '@/components/kit/VTModal/secondPress';
import { inPlaces } from '@/core/utils/lists';

export interface KeptPlaces {
  /** What the user has chosen to see. Another choice shows its rows in their own order. */
  choice: readonly unknown[];
  /** Their own order tells people something: rows return to it while nobody touches or reads the top of the list. */
  isOrdered?: boolean;
  /** People make such rows on other screens, and look for them in their place after the return, however far down. */
  areMadeByHand?: boolean;
  /** Rows are selected: somebody reads, as when one stands open. */
  hasSelection?: boolean;
}

const untouchedMs = 5000;
/** A row may stay open on a screen that hangs on a wall: what is new is to be seen there all the same. */
const readingMs = 60_000;
const settlingMs = 2000;
/** What people have made on another screen comes a moment after they are back, and they look for it in its place. */
const arrivingMs = 5000;

/** A finger that slips leaves the list a little down. Nobody sees that, and its first row can still be read. */
const slipHeight = 20;

const isAtTop = <Row>(list: FlashListRef<Row> | null): boolean =>
  (list?.getAbsoluteLastScrollOffset() ?? 0) <= slipHeight;

/** Somebody came back to the screen a moment ago, and has touched nothing since. */
const isJustBack = (backAt: number): boolean => {
  const sinceMs = performance.now() - backAt;
  return sinceMs < arrivingMs && sinceMs <= msSinceLastPress();
};

const isOneInView = <Row>(list: FlashListRef<Row> | null, rows: readonly Row[], isMeant: (row: Row) => boolean) => {
  const { startIndex = 0, endIndex = -1 } = list?.computeVisibleIndices() ?? {};
  return rows.slice(Math.max(0, startIndex), endIndex + 1).some(isMeant);
};

/** Rows that somebody looks at stay where they are: whoever aims at one would else meet its neighbour. */
export const useKeptPlaces = <Row>(
  list: RefObject<FlashListRef<Row> | null>,
  rows: readonly Row[],
  keyOf: (row: Row) => unknown,
  kept: KeptPlaces | undefined,
  openRows: readonly unknown[],
): readonly Row[] => {
  const isSeen = useSafeIsFocused(kept !== undefined);
  const [shown, setShown] = useState({ rows, placed: rows, choice: kept?.choice, isSeen });
  let placed = rows;
  if (kept) {
    const { choice } = kept;
    const isSame = hasSameItems(shown.choice ?? [], choice) && (shown.isSeen || !isSeen);
    if (isSame) placed = shown.rows === rows ? shown.placed : inPlaces(rows, shown.placed, keyOf);
    if (!isSame || shown.rows !== rows || shown.isSeen !== isSeen) setShown({ rows, placed, choice, isSeen });
  }

  const isOneRead = useLatestRef(
    () => kept?.hasSelection || isOneInView(list.current, placed, row => openRows.includes(keyOf(row))),
  );
  const isAwaited = kept?.isOrdered === true && placed !== rows;
  const areMadeByHand = kept?.areMadeByHand === true;
  const backAt = useRef(-arrivingMs);
  useEffect(() => {
    // Runs when the screen is seen again.
    if (!isSeen) return () => void (backAt.current = performance.now());
  }, [isSeen]);
  useEffect(() => {
    if (!isAwaited) return;
    // Whoever has the rows read aloud goes through them without a touch.
    let isReadAloud = false;
    if (Platform.OS !== 'web')
      void AccessibilityInfo.isScreenReaderEnabled().then(isEnabled => void (isReadAloud = isEnabled));
    const settle = () => setShown(now => ({ ...now, placed: now.rows }));
    const arriving = setTimeout(() => {
      if (isJustBack(backAt.current) && (areMadeByHand || isAtTop(list.current)) && !isOneRead.current()) settle();
    });
    const settling = setInterval(() => {
      const isUntouched = msSinceLastPress() > (isOneRead.current() ? readingMs : untouchedMs);
      if (!isReadAloud && isUntouched && isAtTop(list.current)) settle();
    }, settlingMs);
    return () => {
      clearTimeout(arriving);
      clearInterval(settling);
    };
  }, [isAwaited, areMadeByHand, list, isOneRead]);
  return placed;
};
