/*
 * Fills the bottom sheet of the settings with what belongs to the pressed field. The id of the
 * sheet decides: most ids find a function in a table that draws one row of a list, while two bring
 * a component of their own. Title, header, rows and content all follow from the same data object,
 * and that object alone decides whether the sheet is drawn again by its parent.
 */
import { memo, type ReactElement, type RefObject } from 'react';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';
import { VTBottomSheet } from '@/components/kit/VTBottomSheet/VTBottomSheet';
import { isTablet } from '@/components/theme/metrics';
import { deepEqual } from '@/core/utils/deep';
import { AddTraceCustomComponent } from '../traces/AddTraceCustomComponent';
import type { VAGroupedNarrowband, VASettingKey } from '../types';
import {
  type WaterfallEventRow,
  WaterfallEventsListCustomComponent,
} from '../waterfall/WaterfallEventsListCustomComponent';
import { BottomSheetHeader } from './BottomSheetHeader';
import { NarrowbandBottomSheetItem } from './NarrowbandBottomSheetItem';
import {
  useBottomSheetControlContext,
  VABottomSheetSettingTypes as Sheets,
  type VASheetData,
  type VASheetId,
} from './sheet';
import { SingleSelectVABottomSheetItem } from './SingleSelectVABottomSheetItem';

/**
 * Items are unknown here, since each sheet lists something else. The function picked by the id
 * knows the type.
 */
type Row = (item: unknown) => ReactElement;

/**
 * Takes the setting once and returns the function for the rows, so the table below needs just one
 * call for each sheet.
 */
const oneOf =
  (settingKey: VASettingKey, displayValueKey?: string): Row =>
  item => (
    <SingleSelectVABottomSheetItem settingKey={settingKey} settingItem={item} displayValueKey={displayValueKey} />
  );

const narrowband =
  (settingKey: 'selectedNarrowband' | 'selectedMarkNarrowbands'): Row =>
  item => <NarrowbandBottomSheetItem nbSettingKey={settingKey} item={item as VAGroupedNarrowband} />;

/**
 * Partial, because the sheets with their own component have no row. A new sheet needs an entry
 * here or a case in contentOf, otherwise its items are drawn as null.
 */
const rows: Partial<Record<VASheetId, Row>> = {
  [Sheets.TRENDLINE_SOURCE]: narrowband('selectedNarrowband'),
  [Sheets.MARK_NARROWBAND]: narrowband('selectedMarkNarrowbands'),
  [Sheets.ODR]: oneOf('selectedODR'),
  [Sheets.FREQUENCY_UNIT]: oneOf('frequencyUnit'),
  [Sheets.Y_AXIS_UNIT]: oneOf('yAxisUnit'),
  [Sheets.VALUE_TYPE]: oneOf('valueType'),
  [Sheets.ORBIT_PLOT_DATAPOINTS]: oneOf('selectedOrbitPlotDP', 'name'),
};

/**
 * Gives undefined for the sheets that are drawn as a list of rows.
 */
const contentOf = ({ id, data, extraData }: VASheetData): ReactElement | undefined => {
  if (id === Sheets.ADD_TRACE) return <AddTraceCustomComponent />;
  if (id !== Sheets.WATERFALL_EVENTS) return undefined;
  // The casts rest on the id: whoever opens this sheet has to pass event rows as data and event
  // ids as extraData.
  return (
    <WaterfallEventsListCustomComponent
      listData={data as readonly WaterfallEventRow[]}
      preSelectedEventIds={extraData as readonly string[] | undefined}
    />
  );
};

interface BottomSheetRenderHandlerProps {
  sheetRef: RefObject<SheetMethods | null>;
  bottomSheetData: VASheetData;
}

/** The sheet of the settings drawer, with whatever the pressed field lets the user choose from. */
const Sheet = ({ sheetRef, bottomSheetData }: BottomSheetRenderHandlerProps) => {
  // Called with "close" when the sheet reports index -1; other positions change nothing.
  const { toggleBottomSheet } = useBottomSheetControlContext();
  const { id, data, extraData, snapPoints } = bottomSheetData;
  const row = rows[id];
  return (
    <VTBottomSheet
      sheetRef={sheetRef}
      title={id}
      snapPoints={snapPoints}
      onChange={index => index === -1 && toggleBottomSheet?.('close')}
      SheetHeaderItem={<BottomSheetHeader bottomSheetID={id} />}
      CustomComponent={contentOf(bottomSheetData)}
      flatListData={{ data, extraData, renderItem: ({ item }) => row?.(item) ?? null }}
      styleModifier={isTablet && { marginHorizontal: 30 }}
    />
  );
};

/**
 * The ref is left out of the comparison, so a parent must keep passing the same one. A change in
 * the context still draws the sheet again, as memo looks only at props.
 */
export const _BottomSheetRenderHandler = memo(Sheet, (before, after) =>
  deepEqual(before.bottomSheetData, after.bottomSheetData),
);
