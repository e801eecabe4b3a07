// What the app has told the device's Data tab, and which card is open.
import type { DatapointRow, DeviceDataToApp, DeviceDataToPage } from '@/components/webview/contracts/deviceData';
import { ChartType } from '@/core/config/enums';
import { handle, type Handlers, type ViewEvent } from '../../link/viewLink';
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
  /** Raised whenever the app sends new cards. It then no longer knows which chart is open. */
  made: number;
  highlighted: string | null;
  /** The datapoint whose chart is open, also after new cards have come. */
  open: string | null;
  chart: OpenChart;
}

const waiting: OpenChart = { status: 'waiting', errorText: '', readings: [] };
const keptLive = 1000;

export const initialDeviceData: DeviceDataState = {
  isLive: true,
  cards: [],
  made: 0,
  highlighted: null,
  open: null,
  chart: waiting,
};

const readCard = ({ data, time, value, frequency_at_peak_amp }: DatapointRow): DatapointCard => {
  const [reading = null] = value === undefined || value === null ? [] : readReadings([[time, value]]);
  return {
    dpid: textOf(data.dpid),
    name: textOf(data.dp_name ?? data.datapoint_type),
    unit: textOf(data.unit),
    isText: data.datatype === 'string',
    isLive: data.is_live === true,
    reading,
    frequencyAtPeak: textOf(frequency_at_peak_amp),
  };
};

export const openIndex = ({ cards, open }: DeviceDataState): number => cards.findIndex(({ dpid }) => dpid === open);

const withCards = (
  state: DeviceDataState,
  { dpDetails, dpToHighlight }: DeviceDataToPage['type.initialDatapointsDetails'],
): DeviceDataState => {
  const cards = dpDetails.map(readCard);
  const asked = dpToHighlight ?? null;
  // A link to a datapoint opens its chart once. After that the user's own choice counts.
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

const withLive = (state: DeviceDataState, { index, liveData }: DeviceDataToPage['liveData']): DeviceDataState => {
  const fresh = readReadings(liveData);
  const latest = fresh.at(-1);
  if (!state.isLive || !latest) return state;
  const renewed = { reading: latest, frequencyAtPeak: textOf(latest.peakHz) };
  const cards = state.cards.map((card, place) => (place === index ? { ...card, ...renewed } : card));
  if (index !== openIndex(state)) return { ...state, cards };
  const { chart } = state;
  const newest = chart.readings.at(-1)?.timeMs ?? 0;
  // Skip live readings that the stored ones already contain.
  const added = fresh.filter(({ timeMs }) => timeMs > newest);
  return { ...state, cards, chart: { ...chart, readings: [...chart.readings, ...added].slice(-keptLive) } };
};

const handlers: Handlers<DeviceDataState, DeviceDataToPage & DeviceDataToApp> = {
  'type.chartType': (state, chartType) => ({ ...state, isLive: chartType === ChartType.LIVE }),
  'type.initialDatapointsDetails': withCards,
  'type.indexedChartData': (state, { index, chartData, error }, isPast) => {
    if (isPast || index !== openIndex(state)) return state;
    if (error) return { ...state, chart: { status: 'error', errorText: error, readings: [] } };
    return { ...state, chart: { status: 'ready', errorText: '', readings: readReadings(chartData) } };
  },
  liveData: (state, data, isPast) => (isPast ? state : withLive(state, data)),
  // Only past messages count, which an earlier page has written: the chart that was open there opens again.
  visibilityChange: (state, { dpid }, isPast) => (isPast ? { ...state, open: dpid } : state),
};

export const reduceDeviceData = (state: DeviceDataState, event: ViewEvent<'device_data'>): DeviceDataState =>
  event.kind === 'envelope' ? handle(handlers, state, event) : state;
