import { runSaga, stdChannel } from 'redux-saga';
import { actionChannel, race, take, takeEvery } from 'typed-redux-saga';
import { patternsAsSets } from './patternsAsSets';

it.each(['take', 'race', 'queue', 'every'])('hears all that a workflow waits for and nothing else: %s', way => {
  const heard: string[] = [];
  const hear = ({ type }: { type: string }) => void heard.push(type);
  const channel = stdChannel<{ type: string }>();
  runSaga({ channel, effectMiddlewares: [patternsAsSets] }, function* listen() {
    if (way === 'every') {
      yield* takeEvery(['a', 'b'], hear);
      return;
    }
    const queue = yield* actionChannel<{ type: string }>(['a', 'b']);
    while (true) {
      if (way === 'take') hear(yield* take(['a', 'b']));
      else if (way === 'queue') hear(yield* take(queue));
      else hear((yield* race({ one: take(['a', 'b']), never: take('c') })).one ?? { type: 'none' });
    }
  });
  for (const type of ['a', 'other', 'b', 'ab', 'a']) channel.put({ type });
  expect(heard).toEqual(['a', 'b', 'a']);
});
