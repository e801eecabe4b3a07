import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useState } from 'react';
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
}

const untouchedMs = 5000;
const settlingMs = 2000;

const isTopUntouched = <Row>(list: FlashListRef<Row> | null): boolean =>
  msSinceLastPress() > untouchedMs && (list?.getAbsoluteLastScrollOffset() ?? 0) <= 0;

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
  openRows: ReadonlySet<unknown>,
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

  const isOneRead = useLatestRef(() => isOneInView(list.current, placed, row => openRows.has(keyOf(row))));
  const isAwaited = kept?.isOrdered === true && placed !== rows;
  useEffect(() => {
    if (!isAwaited) return;
    // Whoever has the rows read aloud goes through them without a touch.
    let isReadAloud = false;
    if (Platform.OS !== 'web')
      void AccessibilityInfo.isScreenReaderEnabled().then(isEnabled => void (isReadAloud = isEnabled));
    const settling = setInterval(() => {
      if (!isReadAloud && isTopUntouched(list.current) && !isOneRead.current())
        setShown(now => ({ ...now, placed: now.rows }));
    }, settlingMs);
    return () => clearInterval(settling);
  }, [isAwaited, list, isOneRead]);
  return placed;
};
