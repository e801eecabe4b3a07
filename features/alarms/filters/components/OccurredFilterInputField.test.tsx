import { fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { AlarmsListActions } from '../../list/actions';
import { selectAlarmList } from '../../selectors';
import { AlarmsFilterScreenComponentsTestIDs } from '../../testIds';
import { AlarmFilterContext } from '../context';
import { OccurredFilterInputField } from './OccurredFilterInputField';

it('a count that is wiped out returns when the box is left', () => {
  const { modifyAlarmFilter } = AlarmsListActions;
  const idle = () => undefined;
  let dispatch: (action: ReturnType<typeof modifyAlarmFilter>) => void = idle;
  const controls = {
    setBottomSheetData: idle,
    toggleBottomSheet: idle,
    applyFilter: idle,
    modifyFilter: (...change: Parameters<typeof modifyAlarmFilter>) => dispatch(modifyAlarmFilter(...change)),
  };
  const app = renderInApp(
    <AlarmFilterContext value={controls}>
      <OccurredFilterInputField />
    </AlarmFilterContext>,
    { before: [modifyAlarmFilter('occurredGreaterThanCount', 7)] },
  );
  ({ dispatch } = app);
  const box = screen.getByTestId(AlarmsFilterScreenComponentsTestIDs.OCCURRED_FILTER_FIELD);
  const count = () => selectAlarmList(app.state()).alarmFilters.occurredGreaterThanCount;
  fireEvent.changeText(box, '');
  expect([box.props.value, count()]).toEqual(['', 0]);
  fireEvent(box, 'blur');
  expect([box.props.value, count()]).toEqual(['7', 7]);
});
