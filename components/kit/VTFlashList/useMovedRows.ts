import type { FlashListRef } from '@shopify/flash-list';
import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { doublePressMs, ignoreSecondPress, msSinceLastPress } from '@/components/kit/VTModal/secondPress';

const aimMs = 500;

interface Keyed<Row> {
  rows: readonly Row[];
  keyOf: (row: Row, place: number) => unknown;
  /** Whoever types another one waits for other rows. */
  searchedText: string | undefined;
}

const keyAt = <Row>({ rows, keyOf }: Keyed<Row>, place: number) =>
  place < rows.length ? keyOf(rows[place]!, place) : undefined;

const haveMoved = <Row>(list: FlashListRef<Row>, before: Keyed<Row>, now: Keyed<Row>): boolean => {
  const { startIndex, endIndex } = list.computeVisibleIndices();
  for (let place = Math.max(0, startIndex); place <= endIndex; place += 1) {
    const key = keyAt(before, place);
    if (key !== undefined && key !== keyAt(now, place)) return true;
  }
  return false;
};

/** True for a moment after rows in view have moved by themselves: a press then was meant for what stood there. */
export const useMovedRows = <Row>(
  list: RefObject<FlashListRef<Row> | null>,
  { rows, keyOf, searchedText }: Keyed<Row>,
): boolean => {
  const shown = useRef<Keyed<Row>>({ rows, keyOf, searchedText });
  const [movedAt, setMovedAt] = useState<number>();
  useLayoutEffect(() => {
    const before = shown.current;
    const now = { rows, keyOf, searchedText };
    shown.current = now;
    if (!list.current || (rows === before.rows && keyOf === before.keyOf)) return;
    const wasEmpty = before.rows.length === 0;
    if (!wasEmpty && !haveMoved(list.current, before, now)) return;
    ignoreSecondPress();
    // Whoever has moved them knows of it, and may press elsewhere at once.
    const isOwnWish = wasEmpty || searchedText !== before.searchedText || msSinceLastPress() < doublePressMs;
    if (!isOwnWish) setMovedAt(Date.now());
  }, [rows, keyOf, searchedText, list]);
  useEffect(() => {
    if (movedAt === undefined) return;
    const timer = setTimeout(() => setMovedAt(undefined), aimMs);
    return () => clearTimeout(timer);
  }, [movedAt]);
  return movedAt !== undefined;
};
