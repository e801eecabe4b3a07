/*
 * Runs `useAnswer` inside a provider of `Openings` and follows its output through openings,
 * failures and further tries. The first test settles each promise by hand, the second moves a fake
 * clock. Both share the number of openings, which reaches the hook only when the wrapper renders
 * again.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { RequestError } from '@/core/api/requestError';
import { Openings, useAnswer } from './useAnswer';

let openings = 0;
const wrapper = ({ children }: { children: ReactNode }) => <Openings value={openings}>{children}</Openings>;

it('on a new opening the old figures stand until the new ones come; a failure can be asked about again', async () => {
  // Holds one entry for each call of `ask`, so the index tells which request is being settled.
  const answers: { give: (value: number) => void; fail: (error: Error) => void }[] = [];
  // Made once outside the rendered callback, since a new function on each render would ask again
  // each time.
  const ask = () => new Promise<number>((give, fail) => void answers.push({ give, fail }));
  const { result, rerender } = renderHook(() => useAnswer(ask), { wrapper });
  expect(result.current.isLoading).toBe(true);
  await act(async () => answers[0]!.give(26));

  openings += 1;
  rerender({});
  expect(answers).toHaveLength(2);
  expect(result.current).toMatchObject({ isLoading: false, resultSet: 26 });
  await act(async () => answers[1]!.give(29));
  expect(result.current.resultSet).toBe(29);

  openings += 1;
  rerender({});
  await act(async () => answers[2]!.fail(new Error('No way')));
  expect(result.current).toMatchObject({ isLoading: false, resultSet: undefined, error: new Error('No way') });
  // Asking by hand drops the failed answer first, so the widget shows loading, unlike on a new
  // opening.
  await act(async () => result.current.retry!());
  expect(result.current.isLoading).toBe(true);
  await act(async () => answers[3]!.give(30));
  expect(result.current).toMatchObject({ resultSet: 30, retry: undefined });
});

it('what the cloud could not answer is asked for again by itself, a refusal is not', async () => {
  jest.useFakeTimers();
  let failure: unknown = new RequestError('Away');
  const ask = jest.fn(() => (failure ? Promise.reject(failure as Error) : Promise.resolve(7)));
  const { result } = renderHook(() => useAnswer(ask), { wrapper });
  // React takes over what has changed at the end of each step only.
  const pass = async (steps: number) => {
    // Each step passes 5 seconds inside its own `act`, so that timers set by one step's render can
    // run in the next.
    for (let step = 0; step < steps; step += 1) await act(() => jest.advanceTimersByTimeAsync(5000));
  };
  await pass(4);
  // Within 20 seconds there is the first call and two more, and the failure stays visible
  // meanwhile.
  expect(ask).toHaveBeenCalledTimes(3);
  expect(result.current).toMatchObject({ isLoading: false, error: failure });
  // `ask` reads this variable when it is called, so the next try by itself succeeds.
  failure = undefined;
  await pass(12);
  expect(result.current.resultSet).toBe(7);

  failure = new RequestError('No', { status: 403, data: {} });
  await act(async () => result.current.retry?.());
  openings += 1;
  const { result: refused } = renderHook(() => useAnswer(ask), { wrapper });
  await pass(1);
  // Counted after the refusal has arrived; another 150 seconds must not add a call.
  const asked = ask.mock.calls.length;
  await pass(30);
  expect(ask).toHaveBeenCalledTimes(asked);
  expect(refused.current.error).toBe(failure);
  jest.useRealTimers();
});
