// Charts by site come with the sites' ids, as the analytics service knows them; people know the names.
import type { ChartOptions, SeriesRecord } from '@/components/webview/contracts/chartOptions';
import { dummyOrgSlug } from '@/core/utils/orgs';
import { isRecord } from '@/core/utils/records';

type NameOf = (id: string) => string | undefined;

/** One entry stands for the organisation itself. */
export const siteNameOf =
  (sites: readonly { uuid: string; name: string }[] | undefined, organisationName: () => string): NameOf =>
  id => {
    const name = sites?.find(({ uuid }) => uuid === id)?.name;
    return name === dummyOrgSlug ? organisationName() : name;
  };

const uuids = /[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}/gi;

const named = <Value>(value: Value, nameOf: NameOf): Value =>
  typeof value === 'string' ? (value.replace(uuids, id => nameOf(id) ?? id) as Value & string) : value;

const namedSlice = (slice: unknown, nameOf: NameOf) =>
  isRecord(slice) ? { ...slice, name: named(slice.name, nameOf) } : slice;

const namedSeries = (series: SeriesRecord, isPie: boolean, nameOf: NameOf): SeriesRecord => ({
  ...series,
  ...(series.name && { name: named(series.name, nameOf) }),
  ...(isPie && { data: series.data?.map(slice => namedSlice(slice, nameOf)) }),
});

export const withSitesNamed = (options: ChartOptions, nameOf: NameOf): ChartOptions => {
  const { series, xAxis, title, chart, stack_line_settings_array: below } = options;
  return {
    ...options,
    ...(series && { series: series.map(entry => namedSeries(entry, chart?.type === 'pie', nameOf)) }),
    ...(xAxis?.categories && { xAxis: { ...xAxis, categories: xAxis.categories.map(name => named(name, nameOf)) } }),
    ...(title?.text && { title: { ...title, text: named(title.text, nameOf) } }),
    ...(Array.isArray(below) && {
      stack_line_settings_array: below.map((own: ChartOptions) => withSitesNamed(own, nameOf)),
    }),
  };
};
