// One invisible part a widget: it runs the widget's query and reports what the page shall draw.
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { type ComponentType, useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';
import { DEVICE } from '@/core/identity/rightNames';
import { useAnalyticsQuery } from '../queries/analytics';
import { type BatteryWidgetQuery, useBatteryWidgetQuery } from '../queries/battery';
import type { MapChartQuery } from '../queries/map/mapResult';
import { useMapChartQuery } from '../queries/map/useMapChartQuery';
import { useAssetSeverityAgeQuery, usePlantHealthQuery, usePlantHealthTrendQuery } from '../queries/plantHealth';
import type { RawDataWidgetQuery } from '../queries/rawData/types';
import { useRawDataQuery } from '../queries/rawData/useRawDataQuery';
import type { WidgetQueryOutput } from '../queries/useAnswer';
import { usePickedEvents, useWaterfallWidgetQuery } from '../queries/waterfall/useWaterfallWidgetQuery';
import { elementFor } from './elementFor';
import { DashboardItemType, type QueryMap } from './types';

interface WidgetParserProps {
  queryMap: QueryMap;
  chartOptionIndex: number;
  report: (index: number, options: ChartOptions, retry?: () => void) => void;
}

const useSlug = () => useSlugContext().slug ?? '';

const useReport = ({ queryMap, chartOptionIndex, report }: WidgetParserProps, output: WidgetQueryOutput) => {
  const canUpdateDevice = useLatestRef(useCheckAccess(DEVICE.UPDATE) === AccessPermit.ALLOW);
  const { resultSet, isLoading, error, retry } = output;
  useEffect(() => {
    const element = elementFor(queryMap, { resultSet, isLoading, error, retry }, canUpdateDevice.current);
    report(chartOptionIndex, element, retry);
  }, [queryMap, chartOptionIndex, report, resultSet, isLoading, error, retry, canUpdateDevice]);
  return null;
};

export const AnalyticsWidgetQueryParser = (props: WidgetParserProps) =>
  useReport(props, useAnalyticsQuery(props.queryMap.query));

export const RawWidgetQueryParser = (props: WidgetParserProps) =>
  useReport(props, useRawDataQuery(props.queryMap.query as RawDataWidgetQuery | undefined, useSlug()));

export const BatterStatusWidgetQueryParser = (props: WidgetParserProps) =>
  useReport(props, useBatteryWidgetQuery(props.queryMap.query as BatteryWidgetQuery | undefined, useSlug()));

export const WaterfallWidgetQueryParser = (props: WidgetParserProps) => {
  const picked = usePickedEvents(props.chartOptionIndex);
  return useReport(props, useWaterfallWidgetQuery(props.chartOptionIndex, props.queryMap, picked, useSlug()));
};

export const MapChartWidgetQueryParser = (props: WidgetParserProps) =>
  useReport(props, useMapChartQuery((props.queryMap.query ?? {}) as MapChartQuery, useSlug()));

export const PlantHealthWidgetQueryParser = (props: WidgetParserProps) =>
  useReport(props, usePlantHealthQuery(props.queryMap.query, useSlug()));

export const PlantHealthTrendWidgetQueryParser = (props: WidgetParserProps) =>
  useReport(props, usePlantHealthTrendQuery(props.queryMap.query, useSlug()));

export const AssetSeverityAgeWidgetQueryParser = (props: WidgetParserProps) =>
  useReport(props, useAssetSeverityAgeQuery(props.queryMap.query, useSlug()));

const parsers: Partial<Record<string, ComponentType<WidgetParserProps>>> = {
  [DashboardItemType.RAW_DATA]: RawWidgetQueryParser,
  [DashboardItemType.BATTERY_STATUS]: BatterStatusWidgetQueryParser,
  [DashboardItemType.WATERFALL]: WaterfallWidgetQueryParser,
  [DashboardItemType.MAP_CHART]: MapChartWidgetQueryParser,
  [DashboardItemType.PLANT_HEALTH]: PlantHealthWidgetQueryParser,
  [DashboardItemType.PLANT_HEALTH_TRENDS]: PlantHealthTrendWidgetQueryParser,
  [DashboardItemType.ASSET_SEVERITY_AGE]: AssetSeverityAgeWidgetQueryParser,
};

/** Widgets of unknown types are tried as queries for the analytics service. */
export const parserFor = (widgetType = ''): ComponentType<WidgetParserProps> =>
  parsers[widgetType] ?? AnalyticsWidgetQueryParser;
