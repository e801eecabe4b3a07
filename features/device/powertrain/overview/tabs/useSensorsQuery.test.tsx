import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SlugContext } from '@/core/contexts';
import { useSensorsQuery } from './useSensorsQuery';

test('one request at a time, and an answer about sensors that are no longer selected is asked anew', async () => {
  const answers: ((text: string) => void)[] = [];
  const asked: string[] = [];
  const ask = (slug: string, ids: readonly number[]) => {
    asked.push(`${slug} ${ids.join()}`);
    return new Promise<string>(resolve => void answers.push(resolve));
  };
  const [first, second] = [[1, 2], [3]];
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SlugContext value={{ slug: 'acme' }}>{children}</SlugContext>
  );
  const { result, rerender } = renderHook(({ ids }: { ids: number[] }) => useSensorsQuery(ask, ids), {
    wrapper,
    initialProps: { ids: first },
  });
  rerender({ ids: second });
  expect(asked).toEqual(['acme 1,2']);

  await act(async () => answers[0]!('of the first'));
  expect([result.current.status, asked]).toEqual(['PROGRESS', ['acme 1,2', 'acme 3']]);
  await act(async () => answers[1]!('of the second'));
  expect(result.current).toMatchObject({ status: 'SUCCESS', resultSet: 'of the second' });

  rerender({ ids: first });
  expect(result.current.status).toBe('PROGRESS');
});
