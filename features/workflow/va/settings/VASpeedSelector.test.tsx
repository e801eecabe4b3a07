/*
 * Checks the speed field against the store. The event's 14.06261 Hz are shown as 843.76, because
 * 14.06261 * 60 = 843.7566 is rounded to two decimals, and an entered speed is turned back into
 * Hz.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { startVAMasterController, VAMasterControllerActions } from '../controller/actions';
import { noSelectedEvent } from '../controller/selectedEvent';
import type { VASelectedEvent } from '../types';
import { VASource } from '../vaSource';
import { VASpeedSelector } from './VASpeedSelector';

const event = { eventID: 5, deviceID: 7, nbDPID: 9, speedHz: 14.06261 };

/**
 * Returns a function that reads the stored speed, not the speed itself, since the tests enter
 * something in between.
 */
const draw = (selectedEvent: VASelectedEvent = event) => {
  const app = renderInApp(<VASpeedSelector />, {
    before: [startVAMasterController({ vaSource: VASource.CLOUD_ONLY })],
  });
  // The drawer is there before any event is chosen.
  const choice = [
    VAMasterControllerActions.trendlineChartDataReady([]),
    VAMasterControllerActions.modifyVASetting('selectedEvent', selectedEvent),
  ];
  act(() => choice.forEach(app.dispatch));
  return () => app.state().features.workflow.va.vaMasterController.qSettings.selectedEvent.speedHz;
};

const enter = (text: string) => {
  fireEvent.changeText(screen.getByDisplayValue('843.76'), text);
  fireEvent(screen.getByDisplayValue(text), 'blur');
};

// 1500 / 60 gives 25 Hz. In the last case a conversion back would store 843.76 / 60 = 14.06267, so
// finding exactly 14.06261 proves that nothing was written.
it.each([
  ['another speed is kept in Hz', '1500', '1500', 25],
  ['an emptied field shows the speed again', '', '843.76', event.speedHz],
  ['a field that is only left changes nothing', '843.76', '843.76', event.speedHz],
])('%s', (_, text, shown, speedHz) => {
  const speedNow = draw();
  enter(text);
  expect(speedNow()).toBe(speedHz);
  expect(screen.getByDisplayValue(shown)).toBeTruthy();
});

it('takes nothing while no event is chosen', () => {
  draw(noSelectedEvent);
  expect(screen.getByDisplayValue('0')).toBeDisabled();
});
