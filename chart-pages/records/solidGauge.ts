/*
 * Turns an option record with one or more gauge series into a charting-library plan of concentric
 * half rings. The first y axis gives the range and the colour stops, and the room gives the outer
 * radius that the radii are scaled to. Each series becomes a gauge of its own over the same
 * centre. What the rings share is drawn once: the first one carries the text that middleText
 * builds for all, the last one the numbers of the scale.
 */
import { chartLook } from '../charts/look';
import type { ChartPlan, Room } from '../charts/plan';
import { ink } from '../styles/palette';
import { colourAt } from './colourStops';
import { gaugeValue, rangeOf } from './gauge';
import { fillTemplate } from './template';
import type { ChartOptions, SeriesRecord } from '@/components/webview/contracts/chartOptions';
import { axisNumber } from './axisNumber';
import { axesOf } from './axes';

const defaultFormat = '{y:.f}<br/>%';

/** The value large with its unit below; of several rings each by its name, the outermost first. */
const middleText = (series: readonly SeriesRecord[]): string => {
  // The first series' pattern holds for all: the others bring none.
  const pattern = series[0]?.dataLabels?.format ?? defaultFormat;
  // One list of lines for each series, in the order of the series. Without a reading the list is
  // just two dashes.
  const texts = series.map(entry => {
    const y = gaugeValue(entry);
    return y === undefined ? ['--'] : fillTemplate(pattern, { y }).split('\n');
  });
  // A pattern of one line leaves the unit empty; lines after the second are dropped here.
  const [[number = '', unit = ''] = []] = texts;
  // The words before the bars name the styles under detail.rich below and must match them.
  if (series.length < 2) return `{number|${number}}\n{unit|${unit}}`;
  // Here the lines of a ring are joined, so 42 and % stand behind its name as 42 %.
  return series.map(({ name = '' }, index) => `{unit|${name}} {value|${(texts[index] ?? []).join(' ')}}`).join('\n');
};

/** Half rings, one a series, coloured by how far they are filled. */
export const solidGaugePlan = (record: ChartOptions, { width, height }: Room): ChartPlan => {
  const [axis = {}] = axesOf(record.yAxis);
  const [min, max] = rangeOf(axis);
  const { series = [] } = record;
  // The centre lies at 84% of the height, so a radius of 78% leaves a little room above. In 300 by
  // 200 the width decides: min(138, 156) is 138.
  const outer = Math.min(width / 2 - 12, height * 0.78);
  const share = (percent: number | undefined, fallback: number) => ((percent ?? fallback) / 100) * outer;
  // Radii above 100 percent shrink all rings by the same factor. With 112 and 88 the first fills
  // the outer radius and the second about 79% of it; if none is above 100, nothing shrinks.
  const widest = Math.max(100, ...series.map(({ radius }) => radius ?? 100));
  return {
    option: {
      ...chartLook,
      series: series.map((entry, index) => {
        // A series without a reading is drawn at the lower end, as an empty ring, while its text
        // still shows dashes.
        const value = gaugeValue(entry) ?? min;
        const radius = share(entry.radius, 100) * (100 / widest);
        // Without radii of its own a ring reaches from 70 to 100 percent, so it is 30% of the
        // outer radius thick.
        const thickness = radius - share(entry.innerRadius, 70) * (100 / widest);
        return {
          type: 'gauge',
          min,
          max,
          startAngle: 180,
          endAngle: 0,
          center: ['50%', '84%'],
          radius,
          splitNumber: 4,
          pointer: { show: false },
          progress: {
            show: true,
            width: thickness,
            itemStyle: { color: colourAt(axis.stops ?? [], (value - min) / (max - min)) },
          },
          axisLine: { lineStyle: { width: thickness, color: [[1, '#e7eaee']] } },
          axisTick: { show: false },
          splitLine: { show: false },
          axisLabel: {
            show: index === series.length - 1,
            distance: thickness + 6,
            color: ink.quiet,
            fontSize: 11,
            formatter: axisNumber,
          },
          title: { show: false },
          detail: {
            show: index === 0,
            offsetCenter: [0, -8],
            // Reads the series again instead of the value passed in, which would be the lower end
            // where a reading is missing.
            formatter: () => middleText(series),
            rich: {
              number: { fontSize: 26, fontWeight: 600, color: ink.text, lineHeight: 32 },
              value: { fontSize: 12, fontWeight: 600, color: ink.text, lineHeight: 17 },
              unit: { fontSize: 12, color: ink.quiet },
            },
          },
          data: [{ value, name: entry.name ?? '' }],
        };
      }),
    },
  };
};
