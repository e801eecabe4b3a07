import { useEffect, useRef } from 'preact/hooks';
import type { PageLink } from '../../link/viewLink';
import { useLatest } from '../../ui/useLatest';
import type { DatapointCard } from './state';

/** Keeps the app told which card's chart is open, so that it fetches the readings. */
export const useToldCard = (
  link: PageLink<'device_data'>,
  cards: readonly DatapointCard[],
  made: number,
  shown: number,
): void => {
  const toldOfRef = useRef<number | null>(null);
  const cardsRef = useLatest(cards);

  useEffect(() => {
    const tell = (index: number) => {
      const dpid = cardsRef.current[index]?.dpid ?? null;
      link.call('setdeviceDataContainerData', { type: 'visibilityChange', data: { index, dpid } });
    };
    // The app only fetches readings when the index changes. After new cards the chart is therefore first reported as
    // closed.
    const areNew = toldOfRef.current !== made;
    toldOfRef.current = made;
    if (areNew) tell(-1);
    if (!areNew || shown >= 0) tell(shown);
  }, [link, cardsRef, made, shown]);
};
