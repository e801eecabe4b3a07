/*
 * Checks the two pure steps behind the dashboard tab: where a date range begins, and which widgets
 * get a question for readings. Both get fixed input, so neither a clock nor a store is needed.
 */
import type { GenericDashboardWidget } from '@/components/webview/contracts/sensorDashboard';
import type { DatapointRecord } from '@/core/records/datapoint';
import { calculateStartTs } from './dateRanges';
import { matchWidgets } from './matchWidgets';

// Months count from 0, so now is 31 March 2026, 10:00:00.750. The 750 ms are cut off, and a month
// back lands on 28 February, as there is no 31st.
it.each([
  ['Last 24 Hours', new Date(2026, 2, 30, 10)],
  ['Last 7 days', new Date(2026, 2, 24, 10)],
  ['Last Month', new Date(2026, 1, 28, 10)],
])('%s begins on a whole second', (range, start) =>
  expect(calculateStartTs(range, new Date(2026, 2, 31, 10, 0, 0, 750))).toBe(start.getTime()),
);

// Every plain object inherits toString, so a lookup that didn't ask for own keys would find
// something.
it('knows no other range', () => expect(calculateStartTs('toString', new Date())).toBeUndefined());

const widget = (widget_type: string, position_meta: number[]): GenericDashboardWidget => ({
  widget_uuid: `of ${widget_type}`,
  widget_type,
  config: { view_config: { position_meta } },
});

it('asks for widgets whose datapoint the sensor has, and for its alarms', () => {
  const humidity = { dpid: 5, datapoint_type: 'SNS_HMD', unit: 'percent' } as DatapointRecord;
  const dashboard = [widget('SNS_HMD', [0, 1, 6]), widget('DEVICE_ALARMS', [4, 0, 6]), widget('SNS_LIST', [9, 9, 6])];
  // Two datapoints share the widget's type; the first, with dpid 5, is taken.
  const { widgets, questions, unasked } = matchWidgets(dashboard, [humidity, { ...humidity, dpid: 6 }]);
  expect(widgets.map(({ widget_type, config }) => [widget_type, config?.units])).toEqual([
    ['DEVICE_ALARMS', undefined],
    ['SNS_HMD', 'percent'],
    ['SNS_LIST', undefined],
  ]);
  // Questions keep the order of the input, while the widgets above are sorted by their place.
  expect(questions).toEqual([{ widgetUuid: 'of SNS_HMD', dpid: 5 }, { widgetUuid: 'of DEVICE_ALARMS' }]);
  expect(unasked).toEqual(['of SNS_LIST']);
  // The units go into a copy; the dashboard passed in must stay as it was.
  expect(dashboard[0]?.config).not.toHaveProperty('units');
});
