// Declares an action once; its types are derived from its creator.

/** Builds an action of one type, and carries that type for watchers and reducers. */
interface ActionCreator<T extends string, A extends readonly unknown[], F extends object> {
  (...args: A): { type: T } & F;
  readonly type: T;
}

/** Any creator that takes these arguments. */
export interface Creator<A extends readonly unknown[], Made extends { type: string } = { type: string }> {
  (...args: A): Made;
  readonly type: string;
}

export type AnyCreator = ActionCreator<string, never, object>;

/** The action that a creator builds, or any of those that a group of creators builds. */
export type ActionOf<C> = C extends (...args: never[]) => infer A ? A : { [K in keyof C]: ActionOf<C[K]> }[keyof C];

/** `fields` turns the caller's arguments into what the action carries beside its type. */
export const action = <const T extends string, A extends readonly unknown[] = [], F extends object = object>(
  type: T,
  fields?: (...args: A) => F,
): ActionCreator<T, A, F> =>
  Object.assign((...args: A) => ({ ...fields?.(...args), type }) as { type: T } & F, { type });

/** The same action, made from what a question gives. */
export const madeBy = <C extends AnyCreator, A extends readonly unknown[]>(
  creator: C,
  make: (...args: A) => ReturnType<C>,
): Creator<A, ReturnType<C>> => Object.assign(make, { type: creator.type });
