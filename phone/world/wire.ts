/** What the world does when the app asks for something, by the name of the question. */
export type Handlers = Record<string, (data: never) => unknown>;

/** Tells the app something: an event of a view, a push, a lost network. */
export type Tell = (what: string, data?: unknown) => void;
