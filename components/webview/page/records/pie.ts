/*
 * Turns a pie record into a chart plan: the first series' items become slices, and these feed the
 * ring, its labels and the tip. The slices are read once and shared by all three, so a position in
 * that list must stay the library's data index. A title, if there is one, is added as a second,
 * invisible ring that carries the text in the middle.
 */
import type { ChartPlan, Room } from '../charts/plan';
import { tipBox, tooltipLook } from '../charts/tip';
import { isRecord } from '../../bridge/protocol';
import { readingText } from '../format/numbers';
import { ink, seriesColour } from '../styles/palette';
import { fillTemplate } from './template';
import type { ChartRecord } from './types';
import { textOf } from '../format/text';

interface Slice {
  name: string;
  value: number;
  colour: string;
  hasLabel: boolean;
  isInside: boolean;
}

/**
 * Items that are not records are dropped before counting, so default colours follow the slices
 * that remain. A missing or unreadable y counts as 0.
 */
const readSlices = ({ series = [], plotOptions }: ChartRecord): Slice[] =>
  (series[0]?.data ?? []).filter(isRecord).map((item, index) => {
    const own = isRecord(item.dataLabels) ? item.dataLabels : {};
    // The item's own settings come last and so win over those of the whole chart.
    const labels = { ...plotOptions?.pie?.dataLabels, ...own };
    return {
      name: textOf(item.name),
      value: Number(item.y) || 0,
      colour: typeof item.color === 'string' && item.color ? item.color : seriesColour(index),
      hasLabel: labels.enabled !== false,
      isInside: Number(labels.distance ?? 10) < 0,
    };
  });

/**
 * parseFloat reads "80%" as 80. A missing or unreadable size, and 0 as well, takes the fallback;
 * anything above 100 is cut to 100.
 */
const percentOf = (size: string | undefined, fallback: number) => Math.min(100, Number.parseFloat(size ?? '') || fallback);

/**
 * The plan has no long lines, so its list of lines is empty and the option's data are drawn as
 * they stand.
 */
export const piePlan = (record: ChartRecord, room: Room): ChartPlan => {
  const { series = [], plotOptions, title } = record;
  const pie = plotOptions?.pie ?? {};
  const slices = readSlices(record);
  const total = slices.reduce((sum, { value }) => sum + value, 0);
  // The hole is a share of the ring, not of the chart: with a ring of 58 and a hole of 60, the
  // inner radius becomes 58 * 60 / 100 = 34.8 %. Without a size it is 0, a full pie.
  const inner = Number.parseFloat(series[0]?.innerSize ?? pie.innerSize ?? '0') || 0;
  // One visible label outside is enough to make the whole ring smaller.
  const hasOutside = slices.some(({ hasLabel, isInside }) => hasLabel && !isInside);
  // Labels beside the ring need room on both sides.
  const size = hasOutside ? Math.min(percentOf(series[0]?.size ?? pie.size, 90), room.width < 480 ? 58 : 70) : percentOf(pie.size, 92);
  const pattern = pie.dataLabels?.format ?? '{point.name}: {point.percentage:.1f} %';
  // With a total of 0 the share is set to 0, since dividing would give NaN in the label.
  const label = (slice: Slice) =>
    fillTemplate(pattern, { 'point.name': slice.name, 'point.y': slice.value, 'point.percentage': total ? (slice.value / total) * 100 : 0 });
  // The ring moves up a little to leave room for the legend at the bottom.
  const centre = pie.showInLegend ? '46%' : '50%';

  return {
    lines: [],
    option: {
      animation: false,
      textStyle: { fontFamily: 'inherit' },
      legend: { show: pie.showInLegend === true, type: 'scroll', bottom: 0, icon: 'circle', itemWidth: 9, itemHeight: 9, textStyle: { color: ink.text, fontSize: 11 } },
      tooltip: {
        ...tooltipLook,
        trigger: 'item',
        formatter: ({ dataIndex, percent }: { dataIndex: number; percent: number }) => {
          // The index fits because the ring's data are mapped from slices one to one. The title's
          // ring has its tip switched off, so its index is not looked up here.
          const slice = slices[dataIndex];
          return slice ? tipBox('', [{ colour: slice.colour, name: slice.name, value: `${readingText(slice.value)} (${percent} %)` }]) : '';
        },
      },
      series: [
        {
          type: 'pie',
          center: ['50%', centre],
          radius: [`${(size * inner) / 100}%`, `${size}%`],
          selectedMode: 'single',
          selectedOffset: 6,
          minShowLabelAngle: 4,
          itemStyle: { borderColor: ink.ground, borderWidth: 2 },
          data: slices.map(slice => ({
            name: slice.name,
            value: slice.value,
            itemStyle: { color: slice.colour },
            label: {
              show: slice.hasLabel,
              position: slice.isInside ? 'inside' : 'outside',
              color: slice.isInside ? '#fff' : ink.text,
              fontSize: 11,
              width: 84,
              overflow: 'break',
              // As a function it returns finished text, so the record's own pattern is filled by
              // fillTemplate and not read as a template of the library.
              formatter: () => label(slice),
            },
            labelLine: { show: slice.hasLabel && !slice.isInside, length: 8, length2: 6, lineStyle: { color: ink.line } },
          })),
        },
        ...centreTitle(title?.text, centre),
      ],
    },
  };
};

// A ring without slices whose only label stands in its middle: it stays centred whatever room the chart has.
const centreTitle = (text: string | null | undefined, centre: string) =>
  text
    ? [
        {
          type: 'pie',
          center: ['50%', centre],
          radius: ['0%', '0%'],
          silent: true,
          tooltip: { show: false },
          label: { position: 'center', formatter: () => text, color: ink.text, fontSize: 14, fontWeight: 600, width: 110, overflow: 'break' },
          data: [{ value: 1, name: text, itemStyle: { color: 'transparent' } }],
        },
      ]
    : [];
