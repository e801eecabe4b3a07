import { fireEvent, screen } from '@testing-library/react-native';
import { FetchUsersActions, type OrgUserRecord } from '@/features/org-settings/public';
import { renderInApp } from '@/test/render';
import { ExportAlarmsTestIDs } from '../testIds';
import { ExportAlarmContext } from './context';
import { EmailSelectField } from './recipients';

const idle = () => undefined;

it('offers the addresses of all users that have one', () => {
  const users = [{ id: '1', email: 'ada@acme.test' }, { id: '2' }] as OrgUserRecord[];
  const setBottomSheetData = jest.fn();
  const context = {
    setBottomSheetData,
    toggleBottomSheet: idle,
    selectedUserEmailIds: [],
    setSelectedUserEmailIds: idle,
  };
  renderInApp(
    <ExportAlarmContext value={context}>
      <EmailSelectField />
    </ExportAlarmContext>,
    { before: [FetchUsersActions.usersListSuccess(users)] },
  );
  fireEvent.press(screen.getByTestId(ExportAlarmsTestIDs.EMAIL_SELECT_FIELD));
  expect(setBottomSheetData.mock.calls[0]?.[0].data).toStrictEqual(['ada@acme.test']);
});
