import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Openings, useAnswer } from './useAnswer';

let openings = 0;
const wrapper = ({ children }: { children: ReactNode }) => <Openings value={openings}>{children}</Openings>;

it('on a new opening the old figures stand until the new ones come; a failure can be asked about again', async () => {
  const answers: { give: (value: number) => void; fail: (error: Error) => void }[] = [];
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
  await act(async () => result.current.retry!());
  expect(result.current.isLoading).toBe(true);
  await act(async () => answers[3]!.give(30));
  expect(result.current).toMatchObject({ resultSet: 30, retry: undefined });
});
