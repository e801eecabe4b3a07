/*
 * Checks who may set up devices, by the role in the store or, without one, by the role remembered
 * in the phone's storage. The answer comes through a promise, so each case draws the hook, lets
 * that settle and then reads the result. Storage outlives a single drawing, which one test relies
 * on and the others must be shielded from.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { keyLastUserRoleNameState } from '@/core/config/storageKeys';
import { keyValue } from '@/core/phone/keyValue';
import { useCanProvisionDevice } from './useCanProvisionDevice';

const answerFor = async (roleName: string | undefined) => {
  const store = legacy_createStore(() => ({
    features: { userSelf: { self: roleName ? { role: { name: roleName } } : {} } },
  }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => useCanProvisionDevice(), { wrapper });
  // Lets the storage promise settle; before that the hook still answers null.
  await act(async () => undefined);
  return result.current;
};

// A role left by an earlier test would turn the expected null into true or false.
beforeEach(() => keyValue.removeItem(keyLastUserRoleNameState));

test.each([
  ['Super Admin', true],
  ['User', false],
  [undefined, null],
])('the role %s: %s', async (roleName, answer) => {
  expect(await answerFor(roleName)).toBe(answer);
});

test('without a loaded user the last role counts', async () => {
  // This first drawing is what stores the role for the second.
  await answerFor('Installer');
  expect(await answerFor(undefined)).toBe(true);
});

test('an installer may set up sensors also on a phone that is too full to remember it', async () => {
  const write = jest.spyOn(keyValue, 'setItem').mockRejectedValue(new Error('database or disk is full'));
  expect(await answerFor('Installer')).toBe(true);
  write.mockRestore();
});
