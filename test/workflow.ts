// Runs a workflow as the store would: actions go in, the actions it puts come out, time is fake.
// After each test every started workflow is cancelled, and the test fails on an action nobody read.
import { runSaga, stdChannel, type Task } from 'redux-saga';
import type { StoreAction } from '@/core/reducer';

interface WorkflowOptions<S> {
  /** Applied to every action before the workflow sees it. */
  reducer?: (state: S | undefined, action: StoreAction) => S;
  /** Where the state starts; without a reducer it stays so. */
  state?: S;
}

const started: { cancel: () => void; check: () => void }[] = [];

export class Workflow<S> {
  private readonly channel = stdChannel<StoreAction>();
  private readonly unread: StoreAction[] = [];
  private readonly task: Task;
  private failure: unknown;
  private current: S | undefined;

  constructor(
    watcher: () => Generator<unknown, unknown>,
    private readonly options: WorkflowOptions<S>,
  ) {
    this.current = options.reducer ? options.reducer(options.state, { type: '@@start' }) : options.state;
    const dispatch = (action: StoreAction) => {
      this.unread.push(action);
      this.send(action);
      return action;
    };
    const io = {
      channel: this.channel,
      dispatch,
      getState: () => this.current,
      onError: (error: unknown) => (this.failure = error),
    };
    this.task = runSaga(io, watcher as () => Generator);
    this.task.toPromise().catch((error: unknown) => (this.failure = error));
  }

  get state(): S {
    return this.current as S;
  }

  /** Hands an action to the reducer and then to the workflow. */
  send(action: StoreAction): void {
    if (this.options.reducer) this.current = this.options.reducer(this.current, action);
    this.channel.put(action);
  }

  /** Lets this much fake time pass, with all that waits for it. */
  async pass(milliseconds = 0): Promise<void> {
    await jest.advanceTimersByTimeAsync(milliseconds);
  }

  /** Every action put since the last reading. */
  async actions(): Promise<StoreAction[]> {
    await this.pass();
    return this.unread.splice(0);
  }

  /** Returns the failure that ended the workflow. Without this call such a failure fails the test. */
  takeFailure(): unknown {
    const failure = this.failure;
    this.failure = undefined;
    return failure;
  }

  cancel(): void {
    this.task.cancel();
  }

  check(): void {
    if (this.failure !== undefined) throw new Error('The workflow failed', { cause: this.failure });
    if (this.unread.length > 0) throw new Error(`Actions nobody read: ${JSON.stringify(this.unread).slice(0, 2000)}`);
  }
}

export const startWorkflow = <S>(
  watcher: () => Generator<unknown, unknown>,
  options: WorkflowOptions<S> = {},
): Workflow<S> => {
  jest.useFakeTimers();
  const workflow = new Workflow(watcher, options);
  started.push(workflow);
  return workflow;
};

afterEach(() => {
  const ended = started.splice(0);
  try {
    // Check before cancelling: actions that a workflow sends while it is cancelled needn't be read by the test.
    for (const workflow of ended) workflow.check();
  } finally {
    for (const workflow of ended) workflow.cancel();
    jest.useRealTimers();
  }
});
