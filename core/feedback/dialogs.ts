// The stack of dialogs, bottom first; the last one is on screen.
import type { ComponentType, ReactElement } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { reducerOf } from '../reducer';
import { action } from '../sagas/operation';
import type { RootState } from '../store';

export * from './dialogIds';

export interface DialogButton {
  text: string;
  onPress: () => void;
  icon?: { type: string; name: string };
  /** Test id and accessibility label. */
  testID?: string;
  /** Keeps the dialog open after the press. */
  disableDismissOnPress?: boolean;
}

export interface DialogRecord {
  id: string;
  title?: string;
  message?: string;
  /** For a message with names that others may change while it is read. */
  messageNow?: (state: RootState) => string;
  messageTextStyle?: StyleProp<TextStyle>;
  buttons?: readonly DialogButton[];
  /** Every button as wide as the dialog, so that they stack. */
  forceButtonsInColumn?: boolean;
  /** Content of the caller's own, as a component type or as a ready element. */
  customComponentValue?: ComponentType;
  customComponentJSXElement?: ReactElement;
  /** Older name of the ready element. */
  customComponentElement?: ReactElement;
  /** A press on the backdrop or the system back action closes the dialog. */
  isDismissible?: boolean;
  /** Once this answers false, others have changed or taken away what the question is about: it closes by itself. */
  isStillMeant?: (state: RootState) => boolean;
  onShow?: () => void;
  onDismiss?: () => void;
}

export const showDialog = action('FRAMEWORK/DIALOG/SHOW', (payload: DialogRecord) => ({ payload }));
/** Without an id the whole stack is cleared. */
export const dismissDialog = action(
  'FRAMEWORK/DIALOG/HIDE',
  (payload?: Pick<Partial<DialogRecord>, 'id' | 'onDismiss'>) => ({
    payload,
  }),
);

export const SHOW_DIALOG = showDialog.type;
export const HIDE_DIALOG = dismissDialog.type;

// The store refuses actions while it applies one, and these callbacks may dispatch.
const callAfterwards = (callback?: () => void) => callback && queueMicrotask(callback);

export const DialogReducer = reducerOf<readonly DialogRecord[]>([], on => {
  on(showDialog, (stack, { payload }) => {
    callAfterwards(payload.onShow);
    const others = stack.filter(({ id }) => id !== payload.id);
    if (others.length === stack.length) return [...stack, payload];
    console.info(`Duplicate Dialog ID(${payload.id}) found, ignoring new Dialog show`);
    return [payload, ...others];
  });
  on(dismissDialog, (stack, { payload }) => {
    if (!payload?.id) return [];
    const others = stack.filter(({ id }) => id !== payload.id);
    if (others.length === stack.length) return stack;
    callAfterwards(payload.onDismiss);
    return others;
  });
});
