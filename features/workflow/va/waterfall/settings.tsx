// The settings of a waterfall.
import { useMemo, useState } from 'react';
import { VTCheckbox } from '@/components/kit/VTCheckbox/VTCheckbox';
import { VTFieldLabelText } from '@/components/kit/VTBottomSheetField/VTFieldLabelText';
import { VTNumberInput } from '@/components/kit/VTNumberInput/VTNumberInput';
import { getShortUnitText } from '@/core/signal/units';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  defaultMaxWaterfallEventCount,
  defaultMinWaterfallEventCount,
  taWaterfallMaxDayRange,
  waterfallEventsFetchFailedDefaultError,
  waterfallNoEventsFoundError,
  waterfallNoEventsSelectedError,
  waterfallYAxisUnits,
} from '../constants';
import { VAMasterControllerActions } from '../controller/actions';
import { getTAWaterfallEventListState, getVAAppliedSettingsState, getVAQSettingsState } from '../selectors';
import { SettingRow, TwoSettings } from '../settings/layout';
import { VAFrequencyUnitSelector } from '../settings/selectors';
import { VABottomSheetSettingTypes as Sheets } from '../settings/sheet';
import { SheetSettingField } from '../settings/SheetSettingField';
import { VADateTimeSelector } from '../settings/VADateTimeSelector';
import { TATestIDs, VASettingsTestIDs } from '../testIds';
import { getWaterfallEventText } from './eventText';
import { getFilteredWaterfallEvents } from './selectEvents';

const start = { alignSelf: 'flex-start', marginStart: -8 } as const;

const { modifyVASetting } = VAMasterControllerActions;

/** The events that the drawn datapoint could be shown for. */
const useOfferedEvents = () => {
  // Mixes two sets of settings: the datapoint is the applied one, so a newly picked one changes
  // nothing here until it is applied, while the speed 0 checkbox acts at once.
  const { events } = useAppSelector(getTAWaterfallEventListState);
  const { waterfallEventSpeed0Enabled } = useAppSelector(getVAQSettingsState);
  const { selectedSensorDatapoint } = useAppSelector(getVAAppliedSettingsState);
  // The filter builds a new array on each call; the memo keeps the same one until an input
  // changes.
  return useMemo(
    () => getFilteredWaterfallEvents(events, selectedSensorDatapoint, waterfallEventSpeed0Enabled),
    [events, selectedSensorDatapoint, waterfallEventSpeed0Enabled],
  );
};

export const TAWaterfallEventsSelector = () => {
  const { status, error } = useAppSelector(getTAWaterfallEventListState);
  const { selectedWaterfallEvents } = useAppSelector(getVAQSettingsState);
  const offered = useOfferedEvents();
  // INIT counts as loading, so the field doesn't claim that there are no events before the first
  // request has started.
  const isLoading = status === 'INIT' || status === 'PROGRESS';
  // The order of the checks matters: the status comes first, because the offered list may also be
  // empty while loading or after an error, and the text would then give the wrong reason.
  const text = () => {
    if (isLoading) return 'Fetching events';
    if (status === 'ERROR') return error ?? waterfallEventsFetchFailedDefaultError;
    if (offered.length === 0) return waterfallNoEventsFoundError;
    // Joining an empty selection gives an empty string, which is falsy, so the operator falls
    // through to the message that nothing is selected.
    return selectedWaterfallEvents.map(getWaterfallEventText).join(', ') || waterfallNoEventsSelectedError;
  };
  // Both the offered and the selected ids go to the sheet as strings, so 7 is '7' in either list;
  // converting only one of them would break a comparison by id. Loading is passed on separately
  // and is no reason of its own for isDisabled.
  return (
    <SheetSettingField
      text={text()}
      isLoading={isLoading}
      isDisabled={status === 'ERROR' || offered.length === 0}
      sheet={{
        id: Sheets.WATERFALL_EVENTS,
        data: offered.map(event => ({ id: String(event.event_id), name: getWaterfallEventText(event) })),
        extraData: selectedWaterfallEvents.map(({ event_id }) => String(event_id)),
        snapPoints: { portrait: ['95%'], landscape: ['95%'] },
      }}
      testID={TATestIDs.EVENT_SELECTOR}
    />
  );
};

/**
 * The checkbox writes the setting that useOfferedEvents reads, so the events on offer follow at
 * once, before the settings are applied.
 */
export const TAWaterfallSpeed0Selector = () => {
  const dispatch = useAppDispatch();
  const { waterfallEventSpeed0Enabled } = useAppSelector(getVAQSettingsState);
  return (
    <>
      <VTFieldLabelText label="Speed 0" />
      <VTCheckbox
        text="Show events with 0 speed"
        value={waterfallEventSpeed0Enabled}
        onValueChange={isShown => dispatch(modifyVASetting('waterfallEventSpeed0Enabled', isShown))}
        viewStyle={start}
        testID={TATestIDs.SPEED0_SELECTOR}
      />
    </>
  );
};

/**
 * The selector hook is called inside the JSX, but unconditionally on each render, so the order of
 * hooks stays the same. Without a unit the field shows '--'.
 */
export const WaterfallYAxisUnitSelector = () => (
  <SheetSettingField
    text={getShortUnitText(useAppSelector(getVAQSettingsState).yAxisUnit ?? '--')}
    sheet={{
      id: Sheets.Y_AXIS_UNIT,
      data: waterfallYAxisUnits,
      snapPoints: { portrait: [280, '40%'], landscape: [200, '85%'] },
    }}
    testID={VASettingsTestIDs.Y_AXIS_UNIT}
  />
);

/**
 * Changes only the pending setting. The saga that selects events reads it after the list has
 * arrived, so a count that is entered during loading still takes effect.
 */
export const TAWaterfallEventCountSelector = () => {
  const dispatch = useAppDispatch();
  const { maxWaterfallEventCount } = useAppSelector(getVAQSettingsState);
  return (
    <>
      <VTFieldLabelText label="Event Count" />
      <VTNumberInput
        inputValue={maxWaterfallEventCount}
        setInputValueNum={count => dispatch(modifyVASetting('maxWaterfallEventCount', count))}
        minValue={defaultMinWaterfallEventCount}
        maxValue={defaultMaxWaterfallEventCount}
        testID={`${TATestIDs.EVENT_COUNT}/INPUT_NUMBER`}
      />
    </>
  );
};

export const TAWaterfallSkipCountSelector = () => {
  const dispatch = useAppDispatch();
  const { status } = useAppSelector(getTAWaterfallEventListState);
  const { skipWaterfallEventCount } = useAppSelector(getVAQSettingsState);
  // The limit counts events after filtering, as the selection does, so allowing speed 0 can raise
  // it.
  const offered = useOfferedEvents();
  // At least two events must remain. While the events are being loaded, the last known limit applies.
  const [known, setKnown] = useState<number>();
  // Five offered events allow a skip of 3; with one event, 1 - 2 is raised to 0. Until a first
  // list has been loaded the limit is undefined, so the input gets no maximum.
  const most = status === 'SUCCESS' ? Math.max(0, offered.length - 2) : known;
  // Sets state during rendering, which React allows for a component's own state and answers with
  // an immediate new render. The comparison is what ends this: in the next render both values are
  // equal. Outside SUCCESS they are equal anyway, so the remembered limit stays.
  if (most !== known) setKnown(most);
  return (
    <>
      <VTFieldLabelText label="Skip Count" />
      <VTNumberInput
        inputValue={skipWaterfallEventCount}
        setInputValueNum={count => dispatch(modifyVASetting('skipWaterfallEventCount', count))}
        minValue={0}
        maxValue={most}
        testID={`${TATestIDs.SKIP_COUNT}/INPUT_NUMBER`}
      />
    </>
  );
};

/**
 * The rows take no values from here: each selector reads the store and dispatches its own changes,
 * so rows can be moved without passing anything along. Only the date selector gets a limit, the
 * longest window in days.
 */
export const TAWaterfallSettingsLayout = () => (
  <>
    <SettingRow isSmall>
      <VADateTimeSelector maxDays={taWaterfallMaxDayRange} />
    </SettingRow>
    <SettingRow>
      <TAWaterfallEventsSelector />
    </SettingRow>
    <SettingRow>
      <TAWaterfallSpeed0Selector />
    </SettingRow>
    <TwoSettings left={<VAFrequencyUnitSelector />} right={<WaterfallYAxisUnitSelector />} />
    <TwoSettings left={<TAWaterfallEventCountSelector />} right={<TAWaterfallSkipCountSelector />} />
  </>
);
