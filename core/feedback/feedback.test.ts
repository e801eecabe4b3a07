import { keyDisableModalProgress } from '../config/storageKeys';
import { dismissDialog, DialogReducer, showDialog } from './dialogs';
import {
  DELETE_FCM_TOKEN_ACTION_PROCESS_ID,
  progressBarReducer,
  removeProgressFor,
  resetProgress,
  showProgressFor,
} from './progress';
import sessionStore, { Storage } from '@/core/utils/sessionStore';
import { closeAllToasts, removeArrayOfToast, removeToast, resetToastState, showToast, ToastReducer } from './toasts';

type Reducer<S> = (state: S | undefined, action: { type: string }) => S;
const after = <S>(reducer: Reducer<S>, ...actions: { type: string }[]) =>
  actions.reduce<S | undefined>(reducer, undefined) as S;

describe('progress list', () => {
  afterEach(() => sessionStore.clear());

  it('holds an operation once, however often it was raised', () => {
    const raised = after(progressBarReducer, showProgressFor('A'), showProgressFor('B'), showProgressFor('A'));
    expect(raised).toEqual(['A', 'B']);
    expect(progressBarReducer(raised, removeProgressFor('C'))).toEqual(['A', 'B']);
    expect(progressBarReducer(raised, removeProgressFor('A'))).toEqual(['B']);
    expect(progressBarReducer(raised, resetProgress())).toEqual([]);
    expect(progressBarReducer(raised, { type: 'other' })).toBe(raised);
  });

  it('takes only the removal of the push token while modal progress is off', () => {
    sessionStore.setItem(keyDisableModalProgress, true);
    expect(progressBarReducer(['A'], showProgressFor('B'))).toEqual([]);
    const removal = progressBarReducer([], showProgressFor(DELETE_FCM_TOKEN_ACTION_PROCESS_ID));
    expect(removal).toEqual([DELETE_FCM_TOKEN_ACTION_PROCESS_ID]);
    expect(progressBarReducer(removal, showProgressFor('B'))).toEqual([]);
  });

  it.each(['true', 1])('takes %p for no flag at all', value => {
    sessionStore.setItem(keyDisableModalProgress, value);
    expect(progressBarReducer(['A'], showProgressFor('B'))).toEqual(['A', 'B']);
  });
});

it('keeps session values in insertion order', () => {
  const values = new Storage();
  values.setItem('A', 1);
  values.setItem('B', 2);
  values.setItem('A', 3);
  expect([values.key(0), values.key(2), values.length, values.getItem('A')]).toEqual(['A', undefined, 2, 3]);
  values.clear();
  expect(values.length).toBe(0);
});

describe('toast list', () => {
  const first = showToast('One', '', 'success');
  const second = showToast('Two', '', 'error', true, 2000, undefined, 'subject');

  it('appends records with keys of their own and removes them by key', () => {
    const listed = after(ToastReducer, first, second);
    expect(listed.map(({ title }) => title)).toEqual(['One', 'Two']);
    expect(listed[1]?.options).toMatchObject({ variant: 'error', timeout_ms: 2000, toastId: 'subject' });
    const keys = listed.map(({ key }) => key);
    expect(new Set(keys).size).toBe(2);
    expect(ToastReducer(listed, removeToast(keys[0] ?? ''))).toEqual([second.notification]);
    expect(ToastReducer(listed, removeArrayOfToast(keys))).toEqual([]);
    expect(ToastReducer(listed, removeToast('gone'))).toBe(listed);
    expect(ToastReducer(listed, resetToastState())).toEqual([]);
  });

  it('marks a close-all without dropping what waits', () => {
    expect(after(ToastReducer, first, closeAllToasts()).map(({ key }) => key)).toEqual([
      first.notification.key,
      'removeAll',
    ]);
  });
});

describe('dialog stack', () => {
  const ids = (...actions: { type: string }[]) =>
    after(DialogReducer, ...actions).map(({ id, message }) => message ?? id);

  it.each([
    ['the newest is on top', [showDialog({ id: 'A' }), showDialog({ id: 'B' })], ['A', 'B']],
    [
      'one shown again goes to the bottom with its new content',
      [showDialog({ id: 'A' }), showDialog({ id: 'B' }), showDialog({ id: 'A', message: 'new' })],
      ['new', 'B'],
    ],
    ['one is dismissed by id', [showDialog({ id: 'A' }), showDialog({ id: 'B' }), dismissDialog({ id: 'A' })], ['B']],
    ['an id that is not stacked changes nothing', [showDialog({ id: 'A' }), dismissDialog({ id: 'X' })], ['A']],
    ['no record clears all', [showDialog({ id: 'A' }), showDialog({ id: 'B' }), dismissDialog()], []],
    ['a record without id clears all', [showDialog({ id: 'A' }), dismissDialog({})], []],
  ])('%s', (_, actions, expected) => expect(ids(...actions)).toEqual(expected));

  it('calls back once the action is applied, so that a callback may dispatch', async () => {
    const calls: string[] = [];
    const onDismiss = () => calls.push('dismissed');
    const stack = after(DialogReducer, showDialog({ id: 'A', onShow: () => calls.push('shown') }));
    DialogReducer(stack, dismissDialog({ id: 'A', onDismiss }));
    DialogReducer(stack, dismissDialog({ id: 'X', onDismiss }));
    expect(calls).toEqual([]);
    await Promise.resolve();
    expect(calls).toEqual(['shown', 'dismissed']);
  });
});
