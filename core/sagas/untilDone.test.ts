import { put } from 'typed-redux-saga';
import { RequestError } from '@/core/api/requestError';
import { quieten } from '@/test/quietConsole';
import { startWorkflow } from '@/test/workflow';
import { newsMissed } from '../channels/missedNews';
import { resetTypes } from './resetTypes';
import { untilDone } from './untilDone';

quieten('warn');

const away = new RequestError('Network Error');
const refused = new RequestError('', { status: 403, data: {} });

const start = (step: () => Promise<string>) =>
  startWorkflow(function* ask() {
    const onFailure = function* tell(failures: number) {
      yield* put({ type: `failed ${failures}` });
    };
    yield* put({ type: `ended: ${yield* untilDone(step, { onFailure })}` });
  });
const types = async (flow: ReturnType<typeof start>) => (await flow.actions()).map(({ type }) => type);

it('asks again after growing pauses, and at once when the network is back', async () => {
  const step = jest.fn(async () => 'done').mockRejectedValue(away);
  const flow = start(step);
  await flow.pass(10 * 60_000);
  const asked = step.mock.calls.length;
  expect(asked).toBeGreaterThan(8);
  expect(asked).toBeLessThan(30);
  await flow.actions();
  step.mockResolvedValue('done');
  flow.send(newsMissed());
  expect(await types(flow)).toEqual(['ended: done']);
});

it('ends with the log-out', async () => {
  const step = jest.fn(async () => 'done').mockRejectedValue(away);
  const flow = start(step);
  expect(await types(flow)).toEqual(['failed 1']);
  flow.send({ type: resetTypes.at(-1)! });
  expect(await types(flow)).toEqual(['ended: undefined']);
  await flow.pass(60_000);
  expect(step).toHaveBeenCalledTimes(1);
});

it('hands on what is refused for good', async () => {
  const flow = start(() => Promise.reject(refused));
  expect(await types(flow)).toEqual([]);
  expect(flow.takeFailure()).toBe(refused);
});
