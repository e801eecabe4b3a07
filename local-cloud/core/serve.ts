// Answers one REST request: fault, token, right, handler, log.
import type { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { Refusal, forbidden } from './errors';
import { takeFault } from './faults';
import type { createMatcher } from './match';
import { isOnline } from './network';
import { withOddRecords } from './oddRecords';
import { logRequest } from './requestLog';
import { Reply, type Caller, type Method, type Route, type Service } from './route';

/**
 * An undefined result means that nobody is signed in, which `admit` answers with 401 unless the
 * route is open. A caller with an empty role counts as no member of the organisation named by the
 * slug.
 */
export type Identify = (token: string | undefined, slug: string | undefined) => Caller | undefined;
export type Serving = {
  match: ReturnType<typeof createMatcher>;
  services: ReadonlySet<string>;
  identify: Identify;
  latency: () => number;
};

/**
 * Stands in on open routes when no caller was identified, so that a handler can read `caller`
 * without checking for undefined. The empty role and the empty set give it no rights.
 */
const anybody: Caller = { email: '', role: '', actions: new Set() };
const unhurried = new Set<Service>(['control', 'reachability']);

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks);
}

/** A body given as text stands for the web page of a proxy. */
const faultReply = (status: number, body: unknown = { err_code: 'CLOUD__FAULT', message: 'Failure asked for' }) =>
  typeof body === 'string'
    ? new Reply(status, body, { 'Content-Type': 'text/html' })
    : new Reply(status, JSON.stringify(body), { 'Content-Type': 'application/json' });

/**
 * The content type decides only for forms and binary kinds; everything else is tried as JSON first
 * and stays text when that fails. Binary content is replaced by its length, such as "(2048
 * bytes)", which keeps files out of the log; handlers take the content from `bytes`.
 */
function parseBody(bytes: Buffer, type = ''): unknown {
  if (bytes.length === 0) return undefined;
  if (/form-urlencoded/.test(type)) return Object.fromEntries(new URLSearchParams(bytes.toString()));
  if (/^(image|application\/(octet|pdf)|text\/csv|video)/.test(type)) return `(${bytes.length} bytes)`;
  const content = bytes.toString();
  try {
    return JSON.parse(content) as unknown;
  } catch {
    return content;
  }
}

/** A profile goes back as it came: what is odd in it would be saved. */
const mayBeOdd = (service: Service, method: string, path: string) =>
  service !== 'control' && method === 'GET' && !path.includes('device_profiles');

const bearerOf = (header: string | undefined) => /^Bearer (.+)$/.exec(header ?? '')?.[1];

/**
 * The order of the checks decides the answer: a missing caller is 401 before membership or rights
 * can give 403. `outsider` lifts only the membership check, so a `right` on the same route is
 * still asked for.
 */
function admit(route: Route, caller: Caller | undefined, slug: string | undefined): Caller {
  if (route.open) return caller ?? anybody;
  if (!caller) throw new Refusal(401, 'The token is missing, expired or not ours', 'CLOUD__TOKEN');
  if (slug !== undefined && !route.outsider && caller.role === '') throw forbidden();
  if (route.right && !caller.actions.has(route.right)) throw forbidden();
  return caller;
}

/** "/device/orgs/acme" is the device service's "orgs/acme"; a path without a service's prefix is the portal's. */
function splitPath(pathname: string, services: ReadonlySet<string>): { service: Service; path: string } {
  const [, first = '', rest = ''] = /^\/([^/]*)\/?(.*)$/s.exec(pathname) ?? [];
  return services.has(first)
    ? { service: first as Service, path: rest }
    : { service: 'portal', path: pathname.slice(1) };
}

/**
 * Only a `Refusal` shows its own message to the client. Anything else thrown is unexpected: its
 * details go to the console and the client gets a general 500.
 */
function toReply(error: unknown): Reply {
  const json = { 'Content-Type': 'application/json' };
  if (error instanceof Refusal)
    return new Reply(error.status, JSON.stringify({ err_code: error.code, message: error.message }), json);
  console.error('The local cloud failed to answer:', error);
  return new Reply(
    500,
    JSON.stringify({ err_code: 'CLOUD__500', message: 'The local cloud failed, see its console' }),
    json,
  );
}

function allowOrigins(request: IncomingMessage, response: ServerResponse) {
  response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
  response.setHeader('Access-Control-Allow-Methods', 'GET, HEAD, POST, PUT, PATCH, DELETE');
  // The headers asked for are echoed because a plain "*" does not cover Authorization in browsers,
  // and the calls carry their token there.
  response.setHeader('Access-Control-Allow-Headers', request.headers['access-control-request-headers'] ?? '*');
  // Scripts in a browser can't read these two headers of an answer from another origin unless they
  // are named here.
  response.setHeader('Access-Control-Expose-Headers', 'ETag, Content-Disposition');
  response.setHeader('Access-Control-Max-Age', '600');
  response.setHeader('Vary', 'Origin');
}

/**
 * Services that answer even when the network is switched off. The reachability probe is one of them: its plain "no"
 * makes the app go offline at once, while a dropped request would have to be repeated.
 */
const outlivesNetwork = (service: Service) => service === 'control' || service === 'reachability';

export async function serve(serving: Serving, request: IncomingMessage, response: ServerResponse) {
  const time = Date.now();
  const address = request.url ?? '/';
  // Several leading slashes become one, since "//device/orgs" would otherwise be parsed as the
  // host "device" with the path "/orgs".
  const url = new URL(address.replace(/^\/+/, '/'), 'http://cloud');
  const { service, path } = splitPath(url.pathname, serving.services);
  // The connection is cut without an answer, so that the client meets a network failure and not an
  // HTTP status.
  if (!isOnline() && !outlivesNetwork(service)) return void request.socket.destroy();

  // Set before any way of answering is chosen, so that preflights, faults and refusals carry these
  // headers too; `writeHead` later merges its own with them.
  allowOrigins(request, response);
  const method = request.method as Method | 'OPTIONS';
  if (method === 'OPTIONS') return void response.writeHead(204).end();

  const bytes = await readBody(request);
  const body = parseBody(bytes, request.headers['content-type']);
  const bearer = bearerOf(request.headers.authorization);

  // The fault is looked up with the query string included, while the route below is matched by the
  // path alone.
  const fault = service === 'control' ? undefined : takeFault(service, method, path + url.search);
  // A fault's delay comes on top of the usual latency: 100 ms and a `delayMs` of 400 make 500 ms.
  // Reachability skips only the latency, so a fault can still slow it down.
  await wait((unhurried.has(service) ? 0 : serving.latency()) + (fault?.delayMs ?? 0));

  // Kept as a function because a fault with a status must answer without running the handler,
  // which leaves the records as they were.
  const answer = async (): Promise<Reply> => {
    const found = serving.match(service, method, path);
    if (!found) throw new Refusal(404, `${service} has no ${method} ${path}`, 'CLOUD__NO-ROUTE');
    const caller = admit(found.route, serving.identify(bearer, found.params.slug), found.params.slug);
    const result = await found.route.handle({
      params: found.params as Record<string, string> & { rest: string },
      query: url.searchParams,
      body,
      bytes,
      caller,
      request,
    });
    if (result instanceof Reply) return result;
    const content = mayBeOdd(service, method, path) ? withOddRecords(result) : result;
    // A handler that returns nothing is answered with "{}", because `JSON.stringify(undefined)`
    // yields no text at all.
    return new Reply(200, JSON.stringify(content ?? {}), { 'Content-Type': 'application/json' });
  };
  const log = (status: number) => {
    if (service !== 'control')
      logRequest({ time, service, method, path: path + url.search, status, hasBearer: bearer !== undefined, body });
  };

  // A drop comes after the wait, so it can be delayed as well. It is logged with status 0, as no
  // status was ever sent.
  if (fault?.drop) {
    log(0);
    return void request.socket.destroy();
  }
  // A fault that only delays has no status and falls through to the real answer. Whatever `answer`
  // throws, a missing route included, becomes a reply here and is logged like any other.
  const reply = fault?.status ? faultReply(fault.status, fault.body) : await answer().catch(toReply);
  log(reply.status);
  // The reply's own headers come last, so a handler can replace the `Cache-Control` given here.
  response.writeHead(reply.status, { 'Cache-Control': 'no-store', ...reply.headers });
  response.end(method === 'HEAD' ? undefined : reply.body);
}
