// Sends rows one after another for as long as that is possible and any is left.
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { failureKind, isPassing } from '@/core/api/failures';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { StoreAction } from '@/core/reducer';
import { canSend } from './canSend';
import type { Pause } from './queue';
import { sensorName } from './sensorName';

interface RowQueue<Row> {
  /** For the log. */
  name: string;
  passedOver: Set<number>;
  readNext: (passedOver: readonly number[]) => Promise<Row | undefined>;
  keyOf: (row: Row) => number;
  /** Fails when the cloud doesn't have it. */
  send: (row: Row) => SagaGenerator<unknown>;
  remove: (key: number) => Promise<void>;
  /** Keeps rows that the cloud has refused for good. Without it they are deleted. */
  keepsRefused?: boolean;
  /** What the user reads when one is deleted so. */
  tellRefused?: (sensor: string) => StoreAction;
  /** Whose it is. */
  deviceOf: (row: Row) => number;
}

function* sendRow<Row>(queue: RowQueue<Row>, row: Row, unjudged: Set<number>) {
  const { name, passedOver, keepsRefused } = queue;
  const key = queue.keyOf(row);
  try {
    yield* queue.send(row);
    console.info(`Offline ${name} uploaded successfully`);
  } catch (error) {
    VTBugsnag.notify(`Offline ${name} upload failed!`, error);
    if (isPassing(error)) return void unjudged.add(key);
    if (keepsRefused || failureKind(error) !== 'refusal') return void passedOver.add(key);
    if (queue.tellRefused) yield* put(queue.tellRefused(yield* select(sensorName, queue.deviceOf(row))));
  }
  return yield* call(queue.remove, key);
}

export const workThrough = <Row>(queue: RowQueue<Row>) =>
  function* run(pause: Pause): SagaGenerator<boolean> {
    // They are tried again after all others, so that one that never gets through doesn't hold them up.
    const unjudged = new Set<number>();
    while (yield* call(canSend)) {
      const row = yield* call(queue.readNext, [...queue.passedOver, ...unjudged]);
      if (row) yield* sendRow(queue, row, unjudged);
      else if (unjudged.size === 0) {
        console.info(`No more offline ${queue.name} to upload!`);
        return queue.passedOver.size > 0;
      } else {
        unjudged.clear();
        yield* pause();
      }
    }
    return false;
  };
