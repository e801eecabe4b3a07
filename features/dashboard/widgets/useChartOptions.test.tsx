import { act } from '@testing-library/react-native';
import { useEffect } from 'react';
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { SubOrgListActions } from '@/features/organisation/public';
import { renderInApp } from '@/test/render';
import { useChartOptions } from './useChartOptions';

const site = '20d9a086-e6ba-4c91-857f-5343489b9528';

it('charts get the names of sites that come after them, and are not sent again without another name', () => {
  jest.useFakeTimers();
  const sent: unknown[] = [];
  const page = {
    chartOptionsArray: [] as ChartOptions[],
    setChartOptionsArray: (all: ChartOptions[]) => {
      page.chartOptionsArray = all;
      if (all[0]?.title) sent.push(all[0].title.text);
    },
  };
  const bridge = { getState: () => page } as unknown as Parameters<typeof useChartOptions>[0];
  const widgets = [{ widgetType: 'number' }] as unknown as Parameters<typeof useChartOptions>[1];
  const Dashboard = () => {
    const report = useChartOptions(bridge, widgets);
    useEffect(() => report(0, { title: { text: `Alarms of ${site}` } } as ChartOptions), [report]);
    return null;
  };
  const { dispatch } = renderInApp(<Dashboard />, { slug: { slug: 'acme' } });
  act(() => jest.runAllTimers());
  const named = SubOrgListActions.fetchSubOrgListSuccess([{ uuid: site, slug: 'plant_1', name: 'Plant 1' }]);
  for (const answer of [named, named]) {
    act(() => dispatch(answer));
    act(() => jest.runAllTimers());
  }
  expect(sent).toEqual([`Alarms of ${site}`, 'Alarms of Plant 1']);
});
