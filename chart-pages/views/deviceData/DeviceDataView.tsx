/** @jsxImportSource preact */
import type { PageLink } from '../../link/viewLink';
import { useEvents } from '../../link/useEvents';
import { Awaited } from '../../ui/states';
import { DatapointRow } from './DatapointRow';
import { initialDeviceData, openIndex, reduceDeviceData } from './state';
import { useToldCard } from './useToldCard';

export const DeviceDataView = ({ link }: { link: PageLink<'device_data'> }) => {
  const [state, change] = useEvents(link, reduceDeviceData, initialDeviceData);
  const { cards, made, open, chart, isLive, highlighted } = state;
  const shown = openIndex(state);
  useToldCard(link, cards, made, shown);

  if (cards.length === 0) return <Awaited />;
  return (
    <main class="board">
      {cards.map((card, index) => (
        <DatapointRow
          key={card.dpid}
          card={card}
          isLive={isLive}
          isHighlighted={card.dpid === highlighted}
          chart={index === shown ? chart : null}
          onPress={() => change({ open: card.dpid === open ? null : card.dpid, chart: initialDeviceData.chart })}
        />
      ))}
    </main>
  );
};
