// Sends rows one after another for as long as that is possible and any is left.
import { call, type SagaGenerator } from 'typed-redux-saga';
import { failureKind } from '@/core/http';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { canSend } from './canSend';
import type { Pause } from './queue';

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
}

function* sendRow<Row>(queue: RowQueue<Row>, row: Row, silent: Set<number>) {
  const { name, passedOver, keepsRefused } = queue;
  const key = queue.keyOf(row);
  try {
    yield* queue.send(row);
    console.info(`Offline ${name} uploaded successfully`);
  } catch (error) {
    VTBugsnag.notify(`Offline ${name} upload failed!`, error);
    const kind = failureKind(error);
    const waits = keepsRefused || kind !== 'refusal';
    if (waits) return void (kind === 'silence' ? silent : passedOver).add(key);
  }
  return yield* call(queue.remove, key);
}

export const workThrough = <Row>(queue: RowQueue<Row>) =>
  function* run(pause: Pause) {
    // Rows without an answer are tried again after all others, so that one that never gets through doesn't hold them
    // up.
    const silent = new Set<number>();
    while (yield* call(canSend)) {
      const row = yield* call(queue.readNext, [...queue.passedOver, ...silent]);
      if (row) yield* sendRow(queue, row, silent);
      else if (silent.size === 0) return console.info(`No more offline ${queue.name} to upload!`);
      else {
        silent.clear();
        yield* pause();
      }
    }
    return undefined;
  };
