// The form that all editing operations share: four actions, a slice and a watcher, made from one description.
import { call, put, takeEvery } from 'typed-redux-saga';
import { safeSaga, toast } from '@/core/http';
import { reducerOf } from '@/core/reducer';
import { action } from '@/core/sagas/operation';

export enum EditStatus {
  INIT,
  FETCHING,
  READY,
  ERROR,
  RESET,
}

export enum DeletionStatus {
  INIT,
  PROGRESS,
  SUCCESS,
  ERROR,
}

interface Edit<Prefix extends string, Request, Answer, Key extends string> {
  /** Begins the action types. */
  prefix: Prefix;
  send: (request: Request) => Promise<Answer>;
  /**
   * The field of the slice that keeps the last answer, and its value before the first one. Absent for deletions, which
   * keep no answer.
   */
  result?: { key: Key; empty: unknown };
  processId: string;
  /** Shown after a success or a failure. Only an operation with toasts shows the spinner. */
  toasts?: { success: string; failure: string };
}

const watcherOf = <Request, Answer>(
  { send, processId, toasts }: Edit<string, Request, Answer, string>,
  actions: {
    request: { type: string };
    success: (answer: Answer) => { type: string };
    failure: (error: unknown) => { type: string };
  },
) => {
  function* work({ payload }: { type: string; payload: Request }) {
    yield* put(actions.success(yield* call(send, payload)));
    if (toasts) yield* put(toast({ title: '', message: toasts.success, kind: 'success' }));
  }
  function* fail(error: unknown) {
    yield* put(actions.failure(error));
    return toasts ? yield* put(toast({ title: '', message: toasts.failure, kind: 'error' })) : undefined;
  }
  return function* watch() {
    const options = { progressId: processId, showProgress: toasts !== undefined, onError: fail };
    yield* takeEvery(actions.request.type, safeSaga(work, options));
  };
};

export const editSlice = <const Prefix extends string, Request, Answer, const Key extends string = never>(
  edit: Edit<Prefix, Request, Answer, Key>,
) => {
  const base = `FEATURES/DASHBOARD/${edit.prefix}` as const;
  const actions = {
    request: action(`${base}_PROGRESS`, (payload: Request) => ({ payload })),
    success: action(`${base}_SUCCESS`, (payload: Answer) => ({ payload })),
    failure: action(`${base}_FAILURE`, (payload: unknown) => ({ payload })),
    reset: action(`${base}_RESET_STATE`, () => ({ payload: false as const })),
  };
  const { result } = edit;
  // Both tables number these steps alike.
  const { INIT, FETCHING, READY, ERROR } = EditStatus;
  type State = { status: number } & { [Name in Key]: unknown };
  const kept = (value: unknown) => (result ? { [result.key]: value } : {});
  const initial = { status: INIT, ...kept(result?.empty) } as State;
  const reducer = reducerOf(initial, on => {
    on(actions.request, state => ({ ...state, status: FETCHING }));
    on(actions.success, (state, { payload }) => ({ ...state, status: READY, ...kept(payload) }));
    on(actions.failure, state => ({ ...state, status: ERROR }));
    on(actions.reset, () => initial);
  });
  return { ...actions, reducer, watch: watcherOf(edit, actions) };
};

type LastStep<Prefix extends string> = Prefix extends `${string}/${infer Rest}` ? LastStep<Rest> : Prefix;

interface Steps<Prefix extends string> {
  request: { type: `FEATURES/DASHBOARD/${Prefix}_PROGRESS` };
  success: { type: string };
  failure: { type: string };
  reset: { type: string };
}

/** The types of an operation's actions, by the names that other code looks for. */
export const typesOf = <Prefix extends string>({ request, success, failure, reset }: Steps<Prefix>) => {
  const types = [request, success, failure, reset].map(({ type }) => [type.slice(type.lastIndexOf('/') + 1), type]);
  type Name = `${LastStep<Prefix>}_${'PROGRESS' | 'SUCCESS' | 'FAILURE' | 'RESET_STATE'}`;
  return Object.fromEntries(types) as Record<Name, string>;
};
