// What a feature declares to be served: REST routes and websocket addresses.
import type { IncomingMessage } from 'node:http';
import type { WebSocket } from 'ws';

/** The first step of a path; 'portal' is everything that stands under no service's prefix. */
export type Service =
  | 'org'
  | 'device'
  | 'activity'
  | 'notification'
  | 'va'
  | 'genai'
  | 'analytics'
  | 'images'
  | 'bucket'
  | 'uploads'
  | 'published'
  | 'reachability'
  | 'store'
  | 'control'
  | 'userpool'
  | 'user-pool'
  | 'identitypool'
  | 'identity-pool'
  | 'iot'
  | 'oauth2'
  | 'login'
  | 'logout'
  | 'portal';

export type Method = 'GET' | 'HEAD' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** The signed-in user, with the rights of the organisation that the path names. */
export type Caller = { email: string; role: string; actions: ReadonlySet<string> };

type ParamNames<Path extends string> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParamNames<Rest>
  : Path extends `${string}:${infer Name}`
    ? Name
    : never;

export type Call<Path extends string = string> = {
  /** Values of the path's `:name` steps, decoded; the value of a closing `*` stands under "rest". */
  params: Record<ParamNames<Path> | 'rest', string>;
  query: URLSearchParams;
  /** The JSON body; the bare text when it isn't JSON. Read it with the functions of `fields`. */
  body: unknown;
  bytes: Buffer;
  caller: Caller;
  request: IncomingMessage;
};

type Answer = unknown;

/** Who is answered. Without any of these: whoever is signed in, on a `:slug` path only its members. */
export type Access = {
  /** Callers without a token too. */
  open?: boolean;
  /** Whoever is signed in, member of the path's organisation or not. */
  outsider?: boolean;
  /** The permission that the caller's role needs in the path's organisation (`:slug`). */
  right?: string;
};

export type Route = Access & {
  service: Service;
  method: Method;
  path: string;
  handle: (call: Call) => Answer;
};

/**
 * Declares one REST call. The handler's result is sent as JSON; a `Reply` sends anything else and a
 * thrown `Refusal` is the error answer.
 */
export function route<Path extends string>(
  service: Service,
  method: Method,
  path: Path,
  handle: (call: Call<Path>) => Answer,
  access: Access = {},
): Route {
  return { service, method, path, handle: handle as Route['handle'], ...access };
}

/** An answer that is not plain JSON with status 200. */
export class Reply {
  constructor(
    readonly status: number,
    readonly body: string | Buffer = '',
    readonly headers: Record<string, string> = { 'Content-Type': 'text/plain; charset=utf-8' },
  ) {}
}

export const page = (html: string, status = 200) =>
  new Reply(status, html, { 'Content-Type': 'text/html; charset=utf-8' });
export const redirect = (location: string) => new Reply(302, '', { Location: location });

export type SocketRoute = {
  /** Whole path, like "/ws/device". */
  path: string;
  connect: (socket: WebSocket, url: URL, request: IncomingMessage) => void;
  /** Throws a `Refusal` to turn the connection down before it opens. */
  admit?: (url: URL, request: IncomingMessage) => void;
};
