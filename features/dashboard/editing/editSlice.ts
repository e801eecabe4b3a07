// The form that all editing operations share: four actions, a slice and a watcher, made from one description.
import { change, question } from '@/core/sagas/cloud';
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
  /** Changes nothing. */
  isRead?: boolean;
  processId: string;
  /** Shown after a success or a failure. Only an operation with toasts shows the spinner. */
  toasts?: { success: string; failure: string };
}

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
  const { processId, result, toasts } = edit;
  const { slice, watch } = (edit.isRead ? question : change)({
    asks: actions.request,
    answers: actions.success,
    fails: actions.failure,
    forgets: actions.reset,
    send: ({ payload }) => edit.send(payload),
    ...(toasts && {
      spinner: () => processId,
      done: () => ({ title: '', message: toasts.success }),
      tells: () => ({ title: '', message: toasts.failure }),
    }),
  });
  type State = { status: number } & { [Name in Key]: unknown };
  const kept = (value: unknown) => (result ? { [result.key]: value } : {}) as Partial<State>;
  const reducer = slice({ status: 0, ...kept(result?.empty) } as State, ({ payload }) => kept(payload));
  return { ...actions, reducer, watch };
};

type LastStep<Prefix extends string> = Prefix extends `${string}/${infer Rest}` ? LastStep<Rest> : Prefix;

interface Steps<Prefix extends string> {
  request: { type: `FEATURES/DASHBOARD/${Prefix}_PROGRESS` };
  success: { type: string };
  failure: { type: string };
  reset: { type: string };
}

/** The types of an operation's actions, by the names that notes and issues use. */
export const typesOf = <Prefix extends string>({ request, success, failure, reset }: Steps<Prefix>) => {
  const types = [request, success, failure, reset].map(({ type }) => [type.slice(type.lastIndexOf('/') + 1), type]);
  type Name = `${LastStep<Prefix>}_${'PROGRESS' | 'SUCCESS' | 'FAILURE' | 'RESET_STATE'}`;
  return Object.fromEntries(types) as Record<Name, string>;
};
