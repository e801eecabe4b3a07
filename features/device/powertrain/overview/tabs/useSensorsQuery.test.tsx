import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { RequestError } from '@/core/api/requestError';
import { newsMissed } from '@/core/channels/missedNews';
import { renderInApp } from '@/test/render';
import { useSensorsQuery } from './useSensorsQuery';

const [first, second] = [[1, 2], [3]];

const open = () => {
  const answers: { give: (text: string) => void; fail: (error: Error) => void }[] = [];
  const asked: string[] = [];
  const ask = (slug: string, ids: readonly number[]) => {
    asked.push(`${slug} ${ids.join()}`);
    return new Promise<string>((give, fail) => void answers.push({ give, fail }));
  };
  const tab = { shown: {} as ReturnType<typeof useSensorsQuery<string>>, select: (_ids: number[]) => {} };
  const Tab = () => {
    const [ids, setIds] = useState(first);
    Object.assign(tab, { shown: useSensorsQuery(ask, ids), select: setIds });
    return null;
  };
  const { dispatch } = renderInApp(<Tab />, { slug: { slug: 'acme' } });
  return { answers, asked, tab, dispatch };
};

test('one request at a time, and an answer about sensors that are no longer selected is asked anew', async () => {
  const { answers, asked, tab } = open();
  act(() => tab.select(second));
  expect(asked).toEqual(['acme 1,2']);

  await act(async () => answers[0]!.give('of the first'));
  expect([tab.shown.status, asked]).toEqual(['PROGRESS', ['acme 1,2', 'acme 3']]);
  await act(async () => answers[1]!.give('of the second'));
  expect(tab.shown).toMatchObject({ status: 'SUCCESS', resultSet: 'of the second' });

  act(() => tab.select(first));
  expect(tab.shown.status).toBe('PROGRESS');
});

test('what the cloud could not answer comes by itself, and at once when the network is back', async () => {
  jest.useFakeTimers();
  const { answers, asked, tab, dispatch } = open();
  await act(async () => answers[0]!.fail(new RequestError('Away')));
  expect(tab.shown.status).toBe('ERROR');
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect([tab.shown.status, asked.length]).toEqual(['ERROR', 2]);
  await act(async () => answers[1]!.fail(new RequestError('Away')));
  await act(async () => dispatch(newsMissed()));
  await act(async () => answers[2]!.give('at last'));
  expect(tab.shown).toMatchObject({ status: 'SUCCESS', resultSet: 'at last' });
  jest.useRealTimers();
});
