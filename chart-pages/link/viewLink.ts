// The page's end of the bridge as one view sees it: only what its contract names exists.
import type { BridgeEnvelope } from '@/components/webview/bridge/appBridge';
import type { BridgeFeature, Contracts } from '@/components/webview/contracts/contracts';
import type { MessageOf } from '@/components/webview/contracts/typing';

type Shared<View extends BridgeFeature> = Contracts[View]['state'];
type Method = (...args: never[]) => unknown;

type Calls<State> = { [Name in keyof State as State[Name] extends Method ? Name : never]: State[Name] };
type Slots<State> = { [Name in keyof State as State[Name] extends BridgeEnvelope ? Name : never]: State[Name] };
type Fields<State> = Omit<State, keyof Calls<State> | keyof Slots<State>>;

type SlotEvent<All> = {
  [Name in keyof All]: { kind: 'envelope'; field: Name; isPast: boolean } & Exclude<All[Name], { type: null }>;
}[keyof All];

export type ViewEvent<View extends BridgeFeature> =
  | { kind: 'fields'; fields: Partial<Fields<Shared<View>>> }
  | SlotEvent<Slots<Shared<View>>>
  | ({ kind: 'post' } & MessageOf<Contracts[View]['posts']>);

export interface PageLink<View extends BridgeFeature> {
  /** Hands over everything that has arrived so far, then each write as it comes. */
  listen: (listener: (events: ViewEvent<View>[]) => void) => void;
  call: <Name extends keyof Calls<Shared<View>>>(
    method: Name,
    ...args: Calls<Shared<View>>[Name] extends (...args: infer Args) => unknown ? Args : never
  ) => void;
}

/** One rule for each message that the app may send; a missing or misspelt one doesn't compile. */
export type Handlers<State, Messages> = {
  [Type in keyof Messages]: (state: State, data: Messages[Type], isPast: boolean) => State;
};

/**
 * Applies the rule for a message. Messages that the page itself wrote come back too: they have no rule and are ignored.
 */
export const handle = <State, Messages>(
  handlers: Handlers<State, Messages>,
  state: State,
  { type, data, isPast = false }: { type: PropertyKey; data: unknown; isPast?: boolean },
): State =>
  Object.prototype.hasOwnProperty.call(handlers, type)
    ? handlers[type as keyof Messages](state, data as Messages[keyof Messages], isPast)
    : state;
