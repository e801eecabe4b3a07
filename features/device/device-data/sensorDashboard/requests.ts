/*
 * Builds the two reads of the device service: the dashboard for a type of sensor, and the data of
 * one widget. The dashboard's answer is passed through a description of its shape, while a
 * widget's answer is returned as `unknown`.
 */
import { due, id, list, record, recordOf, text } from '@/core/api/shape';
import { APIServices, httpGet } from '@/core/http';
import type { GenericDashboard, WidgetDataRequest } from './types';

const get = <T>(path: string) => httpGet<T>(path, null, undefined, APIServices.DEVICE);

/** Each type of sensor has its own dashboard. */
export const getSensorDashboardApi = async (slug: string, deviceType: string | undefined) => {
  const answer = await get(`orgs/${slug}/generic_dashboard?dashboard_type=sensor_health&device_type=${deviceType}`);
  const widget = record({ widget_uuid: text, config: record({ view_config: record({ position_meta: list(id) }) }) });
  return recordOf<GenericDashboard>(answer, { widgets: due(list(widget), []) });
};

/** The service takes an end only together with a datapoint and a start. */
const limitsOf = ({ dpid, startTs, endTs }: WidgetDataRequest) => {
  // Missing or zero values become falsy entries, which the filter drops. A start of 1 and an end
  // of 2 without a datapoint give just `&start_ts=1`.
  const limits = [
    dpid && `&dpid=${dpid}`,
    startTs && `&start_ts=${startTs}`,
    dpid && startTs && endTs && `&end_ts=${endTs}`,
  ];
  return limits.filter(Boolean).join('');
};

export const getWidgetDataApi = (request: WidgetDataRequest): Promise<unknown> => {
  const { slug, widgetUuid, deviceId } = request;
  const widget = `widget_uuid=${widgetUuid}&device_id=${deviceId}`;
  return get(`orgs/${slug}/generic_dashboard_widget/data?${widget}${limitsOf(request)}`);
};
