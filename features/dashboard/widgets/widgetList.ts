// The widgets of a dashboard in reading order, and what stands in their places until they have data.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { twoDPositionMetaTo1D } from '@/core/utils/tiles';
import { ownQuery } from '../storedQuery';
import type { ChartSettings } from '../chartOptions/types';
import type { DashboardItemRecord } from '../types';
import { DashboardItemType, type QueryMap } from './types';

const supported: readonly (string | undefined)[] = Object.values(DashboardItemType);

export const isSupportedDashboardType = (type: string | undefined): boolean => supported.includes(type);

export const getWidgetNotSupportedMessage = (): string =>
  'This chart type is not yet supported on the mobile app. Please use the web app to view this chart.';

const layoutOf = ({ config }: DashboardItemRecord) => {
  const [x = 0, y = 0, width = 0] = config.viewConfig?.positionMeta ?? [];
  return { x, y, width };
};

export const orderedWidgets = (items: readonly DashboardItemRecord[]): DashboardItemRecord[] =>
  twoDPositionMetaTo1D([...items], layoutOf).filter(({ config }) => config.viewConfig?.type !== 'separator');

/** Queries for the analytics service are handed on unchanged; only that service understands them. */
const isForAnalytics = (type: string | undefined) =>
  type === DashboardItemType.ANALYTICS || !isSupportedDashboardType(type);

export const queryMapOf = ({ config }: DashboardItemRecord): QueryMap => ({
  query: isForAnalytics(config.type) ? config.dataConfig?.query : ownQuery(config.dataConfig?.query),
  chartType: config.viewConfig?.chartType,
  chartSettings: config.viewConfig?.chartSettings as ChartSettings | undefined,
  chartTitle: config.title,
  widgetType: config.type,
});

/** What stands in the widget's place until it has data. An empty record is drawn as "loading". */
export const placeholderOf = ({ widgetType, chartTitle }: QueryMap): ChartOptions =>
  isSupportedDashboardType(widgetType) ? {} : { error: getWidgetNotSupportedMessage(), chartTitle };
