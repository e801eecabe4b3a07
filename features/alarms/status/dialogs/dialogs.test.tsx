/*
 * Drives the status dialogs from the press on a status to the dispatched action. A small host
 * component calls `useStatusMark` for two selections and shows the dialogs, with three sample
 * alarms already in the store. The tests play the cloud's replies by dispatching the success and
 * failure actions themselves. Refused texts therefore travel through the store and return when the
 * next dialog opens.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { VTModalController } from '@/components/hosts/dialogs/VTModalController';
import { DIALOG_ALARM_STATUS_DETAILS, dismissDialog } from '@/core/feedback/dialogs';
import { AlarmPhase, type AlarmStatus } from '@/core/records/alarm';
import { getAlarmDetails } from '@/features/diagnosis/public';
import { renderInApp } from '@/test/render';
import { AlarmsListActions } from '../../list/actions';
import { sampleAlarm } from '../../testing/sampleAlarm';
import { AlarmListTopControlsTestIDs as Ids } from '../../testIds';
import { UpdateAlarmsStatusActions } from '../marking';
import { useStatusMark } from '../useStatusMark';

// Only the detail request is replaced; the rest of the module stays real for whatever else imports
// it.
jest.mock('@/features/diagnosis/public', () => ({
  ...jest.requireActual('@/features/diagnosis/public'),
  getAlarmDetails: jest.fn(),
}));

const { updateAlarmStatusFailure, updateAlarmStatusSuccess } = UpdateAlarmsStatusActions;
/**
 * Kept as constants because `open` tells the selections apart by identity, not by content.
 */
const pump = [sampleAlarm(1), sampleAlarm(2)];
const fan = [sampleAlarm(3)];

/**
 * Hooks can't be called from a test body, so `Marking` calls them and passes the resulting
 * functions out through `mark` at each render.
 */
const open = () => {
  let mark: (alarms: typeof pump, status: AlarmStatus) => void = () => undefined;
  const Marking = () => {
    const markPump = useStatusMark(pump);
    const markFan = useStatusMark(fan);
    // Anything but the very `pump` array goes to the fan's function, even a copy with the same
    // alarms.
    mark = (alarms, status) => (alarms === pump ? markPump : markFan)(status);
    return <VTModalController />;
  };
  const question = { phase: AlarmPhase.ACTIVE, alarmStatusTypes: [], apiAlarmSeverityType: [] };
  // The alarms must be listed before a dialog opens: `useOpenTargets` counts one that is missing
  // from the store as changed, which would leave Save disabled.
  const listed = AlarmsListActions.fetchAlarmsListSuccess({ results: [...pump, ...fan] }, question);
  const app = renderInApp(<Marking />, { slug: { slug: 'acme' }, before: [listed] });
  // Dismisses first, so that the next dialog starts with fresh state instead of the text typed
  // before. The asynchronous `act` lets the mocked requests settle before the test looks at the
  // fields.
  const press = (alarms: typeof pump, status: AlarmStatus) => {
    act(() => app.dispatch(dismissDialog({ id: DIALOG_ALARM_STATUS_DETAILS })));
    return act(async () => mark(alarms, status));
  };
  return { ...app, press };
};

const field = (id: string) => screen.getByTestId(id);
/**
 * The reason field is given a forced value, the analyst's fields a default one, hence the two
 * places to look.
 */
const textOf = (id: string): string => field(id).props.value ?? field(id).props.defaultValue ?? '';

it('a reason that the cloud refused stands in the dialog again, for the same alarms and status only', async () => {
  const { press, dispatch, dispatched } = open();
  await press(pump, 'FIXED');
  fireEvent.changeText(field(Ids.INPUT_REASON), 'New bearing');
  fireEvent.press(field(Ids.BTN_REASON_SAVE));
  // A failure keeps the request in the store as `unfinished`, which is where the reason comes back
  // from.
  act(() => dispatch(updateAlarmStatusFailure()));
  await press(pump, 'FALSE');
  expect(textOf(Ids.INPUT_REASON)).toBe('');
  await press(fan, 'FIXED');
  expect(textOf(Ids.INPUT_REASON)).toBe('');
  await press(pump, 'FIXED');
  expect(textOf(Ids.INPUT_REASON)).toBe('New bearing');
  // Emptied in place so that the first entry is what the next press dispatches. The dialog saves
  // before it dismisses itself, so that entry is the update.
  dispatched.length = 0;
  fireEvent.press(field(Ids.BTN_REASON_SAVE));
  const [sent] = dispatched as ReturnType<typeof UpdateAlarmsStatusActions.updateAlarmStatus>[];
  expect(sent?.payload).toMatchObject({ alarmIds: [1, 2], repairSummary: 'New bearing' });
  // Success clears `unfinished`, so the same alarms and status now start with an empty field.
  act(() => dispatch(updateAlarmStatusSuccess(sent!.payload)));
  await press(pump, 'FIXED');
  expect(textOf(Ids.INPUT_REASON)).toBe('');
});

it('the dialogs name the alarms that they are about', async () => {
  jest.mocked(getAlarmDetails).mockResolvedValue({ results: [] });
  const { press } = open();
  await press(fan, 'FALSE');
  expect(screen.getByText('Alarm 3')).toBeTruthy();
  for (const status of ['FIXED', 'NEW'] as const) {
    await press(pump, status);
    expect(screen.getByText('2 alarms: Alarm 1, Alarm 2')).toBeTruthy();
  }
});

it("so do an analyst's texts, unless their field was locked meanwhile", async () => {
  // Each request gets the same record unless told otherwise, so the diagnoses agree and their
  // fields are open.
  const answer = (diagnosis: string) => ({ results: [sampleAlarm(1, { diagnosis, analyst_notes: 'Old' })] });
  jest.mocked(getAlarmDetails).mockResolvedValue(answer('Wear'));
  const { press, dispatch } = open();
  await press(pump, 'NEW');
  fireEvent.changeText(field(Ids.INPUT_DIAGNOSIS), 'Crack');
  fireEvent.changeText(field(Ids.INPUT_ANALYST_NOTES), 'Soon');
  fireEvent.press(field(Ids.BTN_NOTES_DIALOG_SAVE));
  act(() => dispatch(updateAlarmStatusFailure()));
  await press(pump, 'NEW');
  expect([Ids.INPUT_DIAGNOSIS, Ids.INPUT_ANALYST_NOTES].map(textOf)).toEqual(['Crack', 'Soon']);
  // Only the first of the two requests gets 'Dirt', the second still gets 'Wear'. The diagnoses
  // now differ, so that field is locked and 'Crack' stays out of it, while the notes aren't
  // subject to the lock and show 'Soon'.
  jest.mocked(getAlarmDetails).mockResolvedValueOnce(answer('Dirt'));
  await press(pump, 'NEW');
  expect([Ids.INPUT_DIAGNOSIS, Ids.INPUT_ANALYST_NOTES].map(textOf)).toEqual(['', 'Soon']);
});

it('what a colleague writes while the dialog is open stays', async () => {
  const { press, dispatch, dispatched } = open();
  await press(pump, 'FIXED');
  fireEvent.changeText(field(Ids.INPUT_REASON), 'New bearing');
  // Plays the news of a colleague's change. The name and status expected below are read from the
  // record that the store then holds, not from the one the dialog opened with.
  const closeElsewhere = (id: number) =>
    act(() => {
      const alarm = sampleAlarm(id, { status: 'FIXED', state_modified_by_user_name: 'Ben' });
      dispatch(AlarmsListActions.deleteAlarmFromList([alarm]));
    });
  closeElsewhere(1);
  expect(screen.getByText(/Alarm 1: Fixed \(Ben\)/)).toBeTruthy();
  dispatched.length = 0;
  fireEvent.press(field(Ids.BTN_REASON_SAVE));
  // The dialog was opened for 1 and 2, but 1 has changed since, so the reason is sent for 2 alone.
  expect(dispatched[0]).toMatchObject({ payload: { alarmIds: [2], repairSummary: 'New bearing' } });
  await press(fan, 'FALSE');
  fireEvent.changeText(field(Ids.INPUT_REASON), 'Test');
  // The fan was the only target. With no id left, Save is disabled although a reason has been
  // typed.
  closeElsewhere(3);
  expect(screen.getByRole('button', { name: Ids.BTN_REASON_SAVE })).toBeDisabled();
});
