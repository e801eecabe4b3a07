import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderInApp } from '@/test/render';
import { loginActions } from '../login/actions';
import { AuthProviderActions } from '../provider/actions';
import { EmailForm } from './EmailForm';
import { EmailFormTestIDs } from './testIds';

const setEmail = jest.fn();
beforeEach(() => {
  jest.useFakeTimers();
  setEmail.mockReset();
});
afterEach(() => jest.useRealTimers());

const press = async (afterMs = 0) => {
  await act(async () => {
    await jest.advanceTimersByTimeAsync(afterMs);
    fireEvent.press(screen.getByTestId(EmailFormTestIDs.BTN_NEXT));
    await jest.advanceTimersByTimeAsync(0);
  });
};
const type = (email: string) => fireEvent.changeText(screen.getByTestId(EmailFormTestIDs.INPUT_EMAIL), email);

test.each([
  ['', 'Email is required'],
  ['a@b.c', 'Minimum 6 characters are required'],
  [`${'a'.repeat(56)}@acme.test`, 'Maximum 64 characters are allowed'],
  ['ada@acme.elevenchars', 'Enter a valid email address'],
  ['ada acme.test', 'Enter a valid email address'],
])('refuses "%s": %s', async (email, message) => {
  const { dispatched } = renderInApp(<EmailForm setEmail={setEmail} loginInProgress={false} />);
  type(email);
  await press();
  expect(screen.getByText(message)).toBeTruthy();
  expect(dispatched).toEqual([]);
});

test('looks up the domain of the address once, until there is an answer', async () => {
  const { dispatch, dispatched } = renderInApp(<EmailForm setEmail={setEmail} loginInProgress={false} />);
  type('ada@device.acme.test');
  await press();
  expect(dispatched).toEqual([
    { type: 'FEATURES/AUTH/SET_USER_EMAIL', payload: 'ada@device.acme.test' },
    { type: 'FEATURES/AUTH/PROVIDER/GET', payload: 'device.acme.test' },
  ]);
  expect(setEmail).toHaveBeenCalledWith('ada@device.acme.test');
  await press(300);
  expect(dispatched).toHaveLength(2);
  await press(600);
  expect(dispatched).toHaveLength(2);
  act(() => dispatch(AuthProviderActions.handleProviderError('away')));
  dispatched.length = 0;
  await press(600);
  expect(dispatched).toHaveLength(2);
});

test('takes over an address that a link has named meanwhile', async () => {
  const { dispatch, dispatched } = renderInApp(<EmailForm setEmail={setEmail} loginInProgress={false} />);
  type('ada@');
  act(() => dispatch(loginActions.setUserEmail('invited@acme.test')));
  await press();
  expect(dispatched.at(-1)).toMatchObject({ payload: 'acme.test' });
  expect(setEmail).toHaveBeenCalledWith('invited@acme.test');
});

test('waits while the sign-in at a provider is open', async () => {
  const { dispatched } = renderInApp(<EmailForm setEmail={setEmail} loginInProgress />);
  type('ada@acme.test');
  await press();
  expect(dispatched).toEqual([]);
});
