/*
 * Drives the password form as a user would, for a reset and for an invitation, and checks which
 * actions it sends. The store is first given a user who needs a new password and an opened link,
 * from which the form takes the address, code, role and organisations. The tests cover the refused
 * passwords, a second try, a link that arrives in between and the terms of an invitation.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { settings } from '@/core/config/settings';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { UniversalLinkingActions } from '../links/actions';
import { loginActions } from '../login/actions';
import { ResetPasswordForm, ResetPasswordFormTestIDs } from './ResetPasswordForm';
import { ResetPasswordType } from './types';

quieten('debug', 'info');
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const { ACCEPT_INVITE_AND_SET_PASSWORD, EXISTING_USER_RESET_PASSWORD } = ResetPasswordType;
const user = { username: 'u1' };

/**
 * These two actions run before the form is drawn, so it finds the user and the link from its first
 * render on. They do not count among the dispatched actions that the tests compare.
 */
const draw = (resetPasswordType: ResetPasswordType, otherInfo: Record<string, string>) =>
  renderInApp(<ResetPasswordForm resetPasswordType={resetPasswordType} onSubmitEditingPassword={jest.fn()} />, {
    before: [
      loginActions.forceNewPassword(user),
      UniversalLinkingActions.universalLinkingSuccess({ url: `${settings.BASE_PATH}acme/auth/x`, otherInfo }),
    ],
  });

/**
 * Validation ends asynchronously. Advancing the fake clock by 0 ms inside act lets the pending
 * promises and due timers run, so errors and actions are there when this returns.
 */
const submit = async (password: string, retyped: string) => {
  fireEvent.changeText(screen.getByTestId(ResetPasswordFormTestIDs.INPUT_PASSWORD), password);
  fireEvent.changeText(screen.getByTestId(ResetPasswordFormTestIDs.INPUT_RETYPE_PASSWORD), retyped);
  await act(async () => {
    fireEvent.press(screen.getByTestId(ResetPasswordFormTestIDs.BTN_SET_RESET));
    await jest.advanceTimersByTimeAsync(0);
  });
};
const lengthMessage = 'Password should be between 8 to 64 characters long';

// Lengths 7 and 65 lie just outside the allowed 8 to 64. In the last row the password itself is
// valid with 8 characters, so only the comparison with the retyped one can fail.
test.each([
  ['', '', 'Password is required'],
  ['a'.repeat(7), 'a'.repeat(7), lengthMessage],
  ['a'.repeat(65), 'a'.repeat(65), lengthMessage],
  ['a'.repeat(8), 'a'.repeat(9), 'Passwords must match'],
])('refuses "%s", retyped as "%s"', async (password, retyped, message) => {
  const { dispatched } = draw(EXISTING_USER_RESET_PASSWORD, {});
  await submit(password, retyped);
  expect(screen.getByText(message)).toBeTruthy();
  expect(dispatched).toEqual([]);
});

test('a reset sends the code of its link, also after a mistake', async () => {
  const { dispatched } = draw(EXISTING_USER_RESET_PASSWORD, { email: 'ada@acme.test', code: '12' });
  await submit('New-pass-1', 'New-pass-2');
  await submit('New-pass-2', 'New-pass-2');
  // Only the second try may show up here: the first stops at the retyped password and sends
  // neither the address nor the code.
  expect(dispatched).toMatchObject([
    loginActions.setUserEmail('ada@acme.test'),
    { payload: { email: 'ada@acme.test', code: '12', password: 'New-pass-2' } },
  ]);
});

test.each([EXISTING_USER_RESET_PASSWORD, ACCEPT_INVITE_AND_SET_PASSWORD])(
  'a link that arrives while the password is typed changes nothing (form %s)',
  async type => {
    const { dispatched, dispatch } = draw(type, { email: 'ada@acme.test', code: '12' });
    // Another organisation's link without address or code. It replaces the link in the store,
    // while the form must go on with what it was opened for.
    const url = `${settings.BASE_PATH}beta/app/alarms?severity=1`;
    act(() => dispatch(UniversalLinkingActions.universalLinkingSuccess({ url, otherInfo: {} })));
    if (type === ACCEPT_INVITE_AND_SET_PASSWORD) await act(async () => fireEvent.press(screen.getByRole('checkbox')));
    await submit('New-pass-1', 'New-pass-1');
    // Only the last action is compared, because other actions come before it, such as the address
    // that a reset sets first.
    expect(dispatched.at(-1)).toMatchObject({ payload: { email: 'ada@acme.test' } });
  },
);

test('an invited user accepts the terms first', async () => {
  const { dispatched } = draw(ACCEPT_INVITE_AND_SET_PASSWORD, {
    email: 'ada@acme.test',
    role: '3',
    slugs: 'north,south',
  });
  // Both fields are valid here, so the missing consent alone holds the password back.
  await submit('New-pass-1', 'New-pass-1');
  expect(dispatched).toEqual([]);
  await act(async () => fireEvent.press(screen.getByRole('checkbox')));
  await submit('New-pass-1', 'New-pass-1');
  // The slug comes from the link's path, "acme/auth/x". "north,south" becomes a list of two, and
  // the role stays a text.
  const payload = {
    user,
    email: 'ada@acme.test',
    newPassword: 'New-pass-1',
    slug: 'acme',
    subOrgSlugs: ['north', 'south'],
    role: '3',
  };
  expect(dispatched).toMatchObject([{ payload }]);
});
