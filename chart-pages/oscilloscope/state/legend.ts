/*
 * Switches one series on or off in a new state and reports to the app the keys of all series that
 * are then shown.
 */
import { typeSelectedChartSeriesSensorKeys } from '@/components/webview/chartPage/messages';
import type { Post } from './tools';
import type { PageState } from './types';

export const pressLegend = (state: PageState, pressed: number, post: Post): PageState => {
  const series = state.series.map((entry, index) =>
    index === pressed ? { ...entry, isShown: !entry.isShown } : entry,
  );
  const sensorKeys = series.filter(({ isShown }) => isShown).map(({ key }) => key);
  post(typeSelectedChartSeriesSensorKeys, { sensorKeys });
  return { ...state, series };
};
