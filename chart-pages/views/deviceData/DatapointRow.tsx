/** @jsxImportSource preact */
import { useEffect, useRef } from 'preact/hooks';
import { readingText } from '../../format/numbers';
import { fullTime } from '../../format/time';
import { Message, Waiting } from '../../ui/states';
import { ReadingsChart } from './ReadingsChart';
import type { DatapointCard, OpenChart } from './state';

interface DatapointRowProps {
  card: DatapointCard;
  isLive: boolean;
  isHighlighted: boolean;
  /** Null while the card is closed. */
  chart: OpenChart | null;
  onPress: () => void;
}

const Body = ({ card, chart, isLive }: { card: DatapointCard; chart: OpenChart; isLive: boolean }) => {
  if (chart.status === 'error') return <Message text={chart.errorText} isError />;
  if (chart.status === 'waiting') return <Waiting />;
  if (chart.readings.length === 0)
    return <Message text={isLive ? 'No readings yet' : 'No readings in this time range'} />;
  return <ReadingsChart card={card} readings={chart.readings} hasSlider={!isLive} />;
};

export const DatapointRow = ({ card, isLive, isHighlighted, chart, onPress }: DatapointRowProps) => {
  const element = useRef<HTMLElement>(null);
  const { name, unit, reading, frequencyAtPeak } = card;
  useEffect(() => {
    if (isHighlighted) element.current?.scrollIntoView({ block: 'start' });
  }, [isHighlighted]);
  // When the list of cards was made anew, the card with the open chart may have moved: bring it back into view.
  useEffect(() => {
    if (chart) element.current?.scrollIntoView({ block: 'nearest' });
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return (
    <section class={isHighlighted ? 'card datapoint marked' : 'card datapoint'} ref={element}>
      <button type="button" class="top" aria-expanded={chart !== null} onClick={onPress}>
        <span class="grow">
          {name}
          <span class="quiet small block">{reading ? fullTime(reading.timeMs) : 'No reading yet'}</span>
        </span>
        <span class="reading">
          <b>{readingText(reading?.value, unit)}</b>
          {frequencyAtPeak && <span class="quiet small block">at {readingText(frequencyAtPeak, 'Hz')}</span>}
        </span>
        <i class="arrow" />
      </button>
      {chart && (
        <div class="fill opened">
          {isLive && card.isLive && <span class="live small">Live</span>}
          <Body card={card} chart={chart} isLive={isLive} />
        </div>
      )}
    </section>
  );
};
