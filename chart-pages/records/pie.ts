import { legendFor } from '../charts/legend';
import { chartLook } from '../charts/look';
import type { ChartPlan, Options, Room } from '../charts/plan';
import { tipBox, tooltipLook } from '../charts/tip';
import { readingText } from '../format/numbers';
import { ink } from '../styles/palette';
import { flatPieSeries } from './flatPie';
import { readSlices } from './pieSlices';
import { tiltedPieSeries } from './tiltedPie';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';

const percentOf = (size: string | undefined, fallback: number) =>
  Math.min(100, Number.parseFloat(size ?? '') || fallback);

const lineOfNames = 28;

export const piePlan = (record: ChartOptions, room: Room): ChartPlan => {
  const [own] = record.series ?? [];
  const { innerSize, size, showInLegend } = record.plotOptions?.pie ?? {};
  const slices = readSlices(record);
  const hole = percentOf(own?.innerSize ?? innerSize, 0);
  const { enabled: isTilted, alpha = 45 } = record.chart?.options3d ?? {};
  const names = slices.map(({ name }) => name);
  const legend = legendFor(names, room);
  // Further lines of names push the pie up, and make it smaller.
  const taken = showInLegend && !isTilted ? (legend.height - lineOfNames) / room.height : 0;
  const centre = `${showInLegend ? 46 - taken * 50 : 50}%`;
  const hasOutside = slices.some(({ label, isInside }) => label && !isInside);
  // Labels beside the ring need room on both sides.
  const outer = hasOutside
    ? Math.min(percentOf(own?.size ?? size, 90), room.width < 480 ? 58 : 70)
    : percentOf(size, 92);
  const radius = outer * (1 - taken);

  return {
    option: {
      ...chartLook,
      legend: { ...legend.option, show: showInLegend === true, data: names },
      tooltip: {
        ...tooltipLook,
        trigger: 'item',
        formatter: ({ name }: { name: string }) => {
          const slice = slices.find(one => one.name === name);
          return slice
            ? tipBox('', [
                {
                  colour: slice.colour,
                  name,
                  value: `${readingText(slice.value)} (${Number(slice.share.toFixed(1))} %)`,
                },
              ])
            : '';
        },
      },
      series: [
        ...(isTilted
          ? tiltedPieSeries({ slices, hole: hole / 100, alpha, legendHeight: showInLegend ? legend.height : 0 }, room)
          : [flatPieSeries({ slices, hole: (radius * hole) / 100, size: radius, centre })]),
        ...centreTitle(record.title?.text, centre, ((radius * hole) / 10_000) * Math.min(room.width, room.height)),
      ],
    },
  };
};

// A ring without slices whose only label stands in its middle: it stays centred whatever room the chart has.
const centreTitle = (text: string | null | undefined, centre: string, holeWidth: number): Options[] => {
  if (!text) return [];
  const width = Math.max(60, holeWidth * 0.84);
  // The longest word decides: none may be broken in two.
  const fontSize = Math.max(9, Math.min(13, width / (Math.max(...text.split(/\s+/).map(word => word.length)) * 0.64)));
  const label = {
    position: 'center',
    formatter: () => text,
    color: ink.text,
    fontSize,
    lineHeight: fontSize * 1.3,
    fontWeight: 600,
    width,
    overflow: 'break',
  };
  return [
    {
      type: 'pie',
      center: ['50%', centre],
      radius: ['0%', '0%'],
      silent: true,
      tooltip: { show: false },
      label,
      data: [{ value: 1, name: text, itemStyle: { color: 'transparent' } }],
    },
  ];
};
