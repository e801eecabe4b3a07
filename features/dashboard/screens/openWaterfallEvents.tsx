/*
 * Opens the bottom sheet in which the user picks events for one chart. The chart's entry supplies
 * the list and the ticks, and its index goes along so that the sheet can address its answer.
 * Nothing is returned here: the pick travels through the event emitter once the sheet goes away.
 */
import type { ChartOptions } from '@/components/webview/contracts/chartOptions';
import { bottomSheetRef } from '@/components/kit/VTBottomSheet/bottomSheetRef';
import { recordsIn } from '@/core/utils/records';
import type { WaterfallWidgetResult } from '../queries/waterfall/types';
import { DashboardWaterfallEventsListCustomComponent } from './WaterfallEventList';

/** Offers the events of one waterfall; those that it shows are ticked. */
export const openWaterfallEventBottomSheet = (options: readonly ChartOptions[], index: number): void => {
  // An index without an entry falls back to an empty object, so the sheet opens with an empty list
  // instead of failing.
  const { allEventList = [], data } = (options[index] ?? {}) as Partial<WaterfallWidgetResult> & { data?: object };
  const shown = recordsIn((data as WaterfallWidgetResult['chartData'] | undefined)?.eventArray);
  bottomSheetRef.current?.showBottomSheet({
    title: 'Events',
    snapPoints: { portrait: ['90%'], landscape: ['95%'] },
    CustomComponent: (
      <DashboardWaterfallEventsListCustomComponent
        listData={allEventList}
        preSelectedEventIds={shown.map(({ event_id }) => String(event_id))}
        chartOptionIndex={index}
      />
    ),
  });
};
