/*
 * Ties one poller to the app around it: the poller asks for readings through the store, while
 * events, the app state, the link and request outcomes steer it. A parent starts it and hands it
 * readings through the ref. The first usable reading opens the chart, and later ones only feed the
 * poller while that chart is showing.
 */
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { AppState } from 'react-native';
import {
  eventExtendPollingTimeout,
  eventPollingAllowRetry,
  eventRestartPolling,
  eventStopPolling,
  nativeEventEmitter,
} from '@/core/config/events';
import type { AppNavigation } from '@/core/navigation';
import { globalNavigationRef } from '@/core/navigationRef';

import { sensorDataMap } from '@/core/signal/sensorTables';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { toSafeNumber } from '@/core/utils/numbers';
import { ConnectionStateType, M2D, ReadWriteWrapperErrorCodes, selectConnection } from '@/framework/ble/public';
import { useRequestOutcomes } from '@/framework/ble/views';
import type { OscChartParams } from '../chart/types';
import { type PollingHandle, PrepareLive2VaActions, type SingleValueSensorData } from '../reading/actions';
import type { SensorListItem } from '../sensors/extractSensorListFromProfile';
import { createPoller } from './poller';

export interface PollingHandler extends Required<PollingHandle> {
  onSensorDataReceived: (navigation: AppNavigation, single: SingleValueSensorData, card: SensorListItem) => void;
}

/**
 * The point is timestamp, value and fraction, the last being 0 here. A sensor type missing from
 * the table leaves unit and colour empty, and an empty card name becomes NA in the series but not
 * in the title.
 */
const chartParams = (dpid: number, epoch: number, value: number, card: SensorListItem): OscChartParams => {
  const name = card.name || 'NA';
  const kind = sensorDataMap.find(({ type }) => type === card.sensor_type);
  return {
    sensorData: [{ index: 0, type: '', dpid, sensor_name: name, plot_data: [[epoch, toSafeNumber(value, 4), 0]] }],
    metaData: {
      sampling_frequency: 0.2,
      unit: kind?.unit ?? '',
      sensor_count: 1,
      sensor_title: card.name,
      sensor_names: [name],
      sensor_colors: [kind?.color ?? ''],
      isSingleValueSensor: true,
      normalOperationDelta: card.normalOperationDelta,
    },
  };
};

/** Keeps a single value coming while its card or its chart shows. Draws nothing. */
export const SingleValueSensorPollingHandler = ({ ref }: { ref: Ref<PollingHandler> }) => {
  const dispatch = useAppDispatch();
  // The initialiser runs once per mount, so renders share one poller and its state.
  const [poller] = useState(() => createPoller(() => dispatch(PrepareLive2VaActions.singleValueSensorPollFetch())));
  const { state } = useAppSelector(selectConnection);

  useImperativeHandle(
    ref,
    () => ({
      startSingleValueSensorPolling: poller.start,
      setIsSensorDataReadSuccess: poller.setReadSuccess,
      onSensorDataReceived: (navigation, single, card) => {
        // The poller gets the reading before any check, so it also takes those that do not
        // navigate. Without the checks, each reading would open the chart again, or open it after
        // polling has stopped.
        const point = poller.receive(single, card);
        if (!point || !poller.isRunning() || globalNavigationRef.getCurrentRoute()?.name === 'OscilloscopeChartScreen')
          return;
        const params = chartParams(single.sensorDpid, point.epoch, point.value, card);
        navigation.navigate('LiveOscStackNavigator', { screen: 'OscilloscopeChartScreen', params });
      },
    }),
    [poller],
  );

  useEffect(() => {
    // Adding and removing walk the same list, since a listener is removed only by the very
    // function that was added.
    const reactions = [
      [eventStopPolling, poller.stop],
      [eventExtendPollingTimeout, poller.extend],
      [eventRestartPolling, poller.restart],
    ] as const;
    for (const [name, react] of reactions) nativeEventEmitter.addListener(name, react);
    // Only background counts; the brief inactive state is ignored.
    const listening = AppState.addEventListener('change', next => next === 'background' && poller.noteBackground());
    return () => {
      for (const [name, react] of reactions) nativeEventEmitter.removeListener(name, react);
      listening.remove();
      poller.close();
    };
  }, [poller]);

  // Also runs on mount, so a link that is already gone stops the poller too.
  useEffect(() => {
    if (state === ConnectionStateType.DISCONNECTED) poller.stop();
  }, [poller, state]);

  useRequestOutcomes(({ readWrapperData, readWrapperError, writeWrapperError, prevWriteWrapperData }) => {
    // Outcomes count only when the last write asked for sensor data; other requests must not stop
    // the polling.
    if (!prevWriteWrapperData || !('request_type' in prevWriteWrapperData)) return;
    if (prevWriteWrapperData.request_type !== M2D.sensorData) return;
    if (readWrapperData) poller.noteAnswer();
    if (!readWrapperError && !writeWrapperError) return;
    // Either kind of error stops the polling, but only a read timeout first announces that a retry
    // is allowed.
    if (readWrapperError === ReadWriteWrapperErrorCodes.READ_TIMEOUT) nativeEventEmitter.emit(eventPollingAllowRetry);
    poller.stop();
  });
  return null;
};
