/*
 * Runs the whole framework saga against a simulated sensor and checks that askSensor hands every
 * asker the reply to its own question. An ASK action starts a question about one datapoint, and
 * its outcome is pushed to `answers` as soon as it is known. Questions overlap in time, so the
 * order of `answers` also shows the order in which the sensor was served.
 */
import { all, call, takeEvery } from 'typed-redux-saga';
import { action } from '@/core/sagas/operation';
import { quieten } from '@/test/quietConsole';
import { connectTo, makeSensor, putInRange, radioReducer } from '@/test/radio';
import { startWorkflow } from '@/test/workflow';
import { bleFrameworkRootSaga } from '../master/saga';
import type { SensorAnswer } from './actions';
import { askSensor } from './askSensor';
import { M2D } from './messageTypes';

quieten('warn');

const [temperature, humidity] = [3000016, 3000017];
const ask = action('ASK', (dpid: number) => ({ dpid }));

const open = () => {
  const answers: [dpid: number, answer: unknown][] = [];
  // Reduces an answer to its error code or to the datapoint that the reply names.
  const read = ({ data, error }: SensorAnswer) => error ?? (data?.jsonData?.data as { dpid: number } | undefined)?.dpid;
  function* question({ dpid }: ReturnType<typeof ask>) {
    const data = { request_type: M2D.sensorData, mode: 'oneshot', dpid };
    const options = { swModuleType: 'SensorDataLogger', readTimeout: 1500, isDisconnectOnTimeout: false } as const;
    answers.push([dpid, read(yield* askSensor({ ...options, dataType: 'json', data }))]);
  }
  const flow = startWorkflow(
    function* both() {
      yield* all([call(bleFrameworkRootSaga), takeEvery(ask.type, question)]);
    },
    { reducer: radioReducer },
  );
  const sensor = makeSensor();
  putInRange(sensor);
  return { flow, sensor, answers };
};

it('brings each asker the answer to its own question', async () => {
  const { flow, sensor, answers } = open();
  await connectTo(flow, sensor);
  flow.send(ask(humidity));
  flow.send(ask(temperature));
  await flow.pass(2500);
  // This one comes while the next question waits for its own answer.
  sensor.switches.set({ kind: 'late', value: 2000, times: 1 });
  // The reply takes 2000 ms but is given up after 1500, so it arrives while the humidity question
  // waits. Both replies have the same type, and only the datapoint shows that this one is late.
  flow.send(ask(temperature));
  flow.send(ask(humidity));
  await flow.pass(5000);
  await flow.actions();
  expect(answers).toEqual([
    [humidity, humidity],
    [temperature, temperature],
    [temperature, 'RWWEC1'],
    [humidity, humidity],
  ]);
});

it('answers also without a link, and when the link goes', async () => {
  const { flow, sensor, answers } = open();
  flow.send(ask(humidity));
  // Without a ready link askSensor returns before it sends anything, so the answer is there at
  // once.
  expect(answers).toEqual([[humidity, 'RWWEC0']]);
  await connectTo(flow, sensor);
  flow.send(ask(temperature));
  // No time passes between the question and the hang-up, so the lost link ends the wait, not the
  // time-out.
  sensor.hangUp();
  await flow.actions();
  expect(answers.slice(1)).toEqual([[temperature, 'RWWEC0']]);
});
