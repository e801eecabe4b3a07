// What the contracts of the chart pages are written with. Each declares once what the app and one view tell each other,
// so that a misspelt message or a wrong payload compiles on neither side.
import type { BridgeEnvelope } from '../bridge/appBridge';

/** One message out of a list that says which data each type carries. */
export type MessageOf<All> = { [Type in keyof All]: { type: Type; data: All[Type] } }[keyof All];

/** For messages that carry nothing. */
export type Empty = Record<string, never>;

/** A field that holds the latest message of either side, and nothing at first. */
export type Slot<ToPage, ToApp = never> =
  | MessageOf<ToPage>
  | ([ToApp] extends [never] ? never : MessageOf<ToApp>)
  | { type: null; data: null };

/** How such a field is written. */
export type WriteSlot<Held extends BridgeEnvelope> = (message: Exclude<Held, { type: null }>) => Promise<void>;

export const emptySlot = { type: null, data: null } as const;

/** Only these two cross: a caller may hand over a richer record. */
export const slotOf = <Message extends BridgeEnvelope>({ type, data }: Message): Message => ({ type, data }) as Message;

/** Messages that no field keeps, each with a check that hands its data on. */
export type PostSchema<Posts> = { readonly [Type in keyof Posts]: { validate: (data: Posts[Type]) => Posts[Type] } };

export const asItComes = { validate: <Data>(data: Data): Data => data };

type Setters<Fields> = {
  [Name in keyof Fields & string as `set${Capitalize<Name>}`]: (value: Fields[Name]) => Promise<void>;
};

export type WithSetters<Fields> = Fields & Setters<Fields>;

/** Fields with a method for each that replaces it and nothing else. */
export const withSetters = <Fields extends object>(
  fields: Fields,
  set: (change: Partial<Fields>) => void,
): WithSetters<Fields> =>
  Object.assign(
    { ...fields },
    ...Object.keys(fields).map(name => ({
      [`set${name.charAt(0).toUpperCase()}${name.slice(1)}`]: async (value: unknown) =>
        set({ [name]: value } as Partial<Fields>),
    })),
  );
