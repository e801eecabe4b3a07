import { useEffect, useRef } from 'preact/hooks';
import type { PageLink } from '../../link/pageEnd';
import { useLatest } from '../../ui/useLatest';
import type { DatapointCard } from './state';

/** Keeps the app told which card's chart is open, so that it fetches the readings. */
export const useToldCard = (link: PageLink, cards: readonly DatapointCard[], shown: number): void => {
  const toldRef = useRef<number | null>(null);
  const cardsRef = useLatest(cards);
  const hasCards = cards.length > 0;

  useEffect(() => {
    const tell = (index: number) => {
      const dpid = cardsRef.current[index]?.dpid ?? null;
      link.call('setdeviceDataContainerData', { type: 'visibilityChange', data: { index, dpid } });
    };
    if (!hasCards) {
      toldRef.current = null;
      return;
    }
    if (toldRef.current === shown) return;
    // The app fetches only for another card than the one it knows: with new cards the old one must be closed first.
    if (toldRef.current === null && shown >= 0) tell(-1);
    if (toldRef.current !== null || shown >= 0) tell(shown);
    toldRef.current = shown;
  }, [link, cardsRef, hasCards, shown]);
};
