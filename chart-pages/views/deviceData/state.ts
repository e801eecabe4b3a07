// What the app has told the device's Data tab, and which card is open.
import { isRecord, recordsIn } from '@/core/utils/records';
import type { LinkEvent } from '../../link/pageEnd';
import { type Reading, readReadings } from '../../records/readings';
import { textOf } from '../../format/text';

export interface DatapointCard {
  dpid: string;
  name: string;
  unit: string;
  isText: boolean;
  isLive: boolean;
  reading: Reading | null;
  frequencyAtPeak: string;
}

export interface OpenChart {
  status: 'waiting' | 'ready' | 'error';
  errorText: string;
  readings: readonly Reading[];
}

export interface DeviceDataState {
  isLive: boolean;
  cards: readonly DatapointCard[];
  /** Counts how often the cards were made: each time the app forgets which chart is open. */
  made: number;
  highlighted: string | null;
  /** The datapoint whose chart is open; it stays so while the cards are made anew. */
  open: string | null;
  chart: OpenChart;
}

const waiting: OpenChart = { status: 'waiting', errorText: '', readings: [] };
const liveMode = 2;
const keptLive = 1000;

export const initialDeviceData: DeviceDataState = {
  isLive: true,
  cards: [],
  made: 0,
  highlighted: null,
  open: null,
  chart: waiting,
};

const readCard = (record: Record<string, unknown>): DatapointCard => {
  const data = isRecord(record.data) ? record.data : {};
  const [reading = null] =
    record.value === undefined || record.value === null ? [] : readReadings([[record.time, record.value]]);
  return {
    dpid: textOf(data.dpid),
    name: textOf(data.dp_name ?? data.name ?? data.datapoint_type),
    unit: textOf(data.unit),
    isText: data.datatype === 'string',
    isLive: data.is_live === true,
    reading,
    frequencyAtPeak: textOf(record.frequency_at_peak_amp),
  };
};

export const openIndex = ({ cards, open }: DeviceDataState): number => cards.findIndex(({ dpid }) => dpid === open);

const withCards = (state: DeviceDataState, data: Record<string, unknown>): DeviceDataState => {
  const cards = recordsIn(data.dpDetails).map(readCard);
  const asked = data.dpToHighlight == null ? null : textOf(data.dpToHighlight);
  // Whoever comes for one datapoint wants to see its chart; what he opens afterwards is his choice.
  const isNew = asked !== null && asked !== state.highlighted && cards.some(({ dpid }) => dpid === asked);
  return {
    ...state,
    cards,
    made: state.made + 1,
    highlighted: isNew ? asked : state.highlighted,
    open: isNew ? asked : state.open,
    chart: waiting,
  };
};

const withLive = (state: DeviceDataState, data: Record<string, unknown>): DeviceDataState => {
  const index = Number(data.index);
  const fresh = readReadings(data.liveData);
  const latest = fresh.at(-1);
  if (!state.isLive || !latest) return state;
  const cards = state.cards.map((card, place) => (place === index ? { ...card, reading: latest } : card));
  if (index !== openIndex(state)) return { ...state, cards };
  const { chart } = state;
  const newest = chart.readings.at(-1)?.timeMs ?? 0;
  // The stored readings may already hold what the topic repeats.
  const added = fresh.filter(({ timeMs }) => timeMs > newest);
  return { ...state, cards, chart: { ...chart, readings: [...chart.readings, ...added].slice(-keptLive) } };
};

const handlers: Record<string, (state: DeviceDataState, data: unknown, isPast: boolean) => DeviceDataState> = {
  'type.chartType': (state, data) => ({ ...state, isLive: data === liveMode }),
  'type.initialDatapointsDetails': (state, data) => withCards(state, isRecord(data) ? data : {}),
  'type.indexedChartData': (state, data, isPast) => {
    if (isPast || !isRecord(data) || Number(data.index) !== openIndex(state)) return state;
    if (data.error) return { ...state, chart: { status: 'error', errorText: textOf(data.error), readings: [] } };
    return { ...state, chart: { status: 'ready', errorText: '', readings: readReadings(data.chartData) } };
  },
  liveData: (state, data, isPast) => (isPast || !isRecord(data) ? state : withLive(state, data)),
  // Written by the page that stood here before: its open chart opens again.
  visibilityChange: (state, data, isPast) =>
    isPast && isRecord(data) ? { ...state, open: data.dpid == null ? null : textOf(data.dpid) } : state,
};

export const reduceDeviceData = (state: DeviceDataState, event: LinkEvent): DeviceDataState =>
  event.kind === 'envelope' && event.field === 'deviceDataContainerData'
    ? (handlers[event.type]?.(state, event.data, event.isPast) ?? state)
    : state;
