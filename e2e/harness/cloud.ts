// The local cloud's controls, as a flow uses them.
import { eventually } from './page';

interface CloudRequest {
  time: number | string;
  service: string;
  method: string;
  path: string;
  status: number;
  hasBearer: boolean;
  body?: unknown;
}

export interface Fault {
  service?: string;
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  drop?: boolean;
  times?: number;
}

const control = async (url: string, method: string, path: string, body?: unknown): Promise<unknown> => {
  const answer = await fetch(`${url}/control/${path}`, {
    method,
    headers: { 'Content-Type': 'application/json' },
    ...(body === undefined ? {} : { body: JSON.stringify(body) }),
  });
  const text = await answer.text();
  if (!answer.ok) throw new Error(`${method} /control/${path} answered ${answer.status}: ${text}`);
  return text ? JSON.parse(text) : undefined;
};

export const makeCloud = (url: string) => ({
  url,
  /** A link as mails and pushes carry it: `portalLink('acme/app/alarms')`. */
  portalLink: (path: string) => `${url.replace('127.0.0.1', 'dev.localhost')}/${path}`,
  /** `get<Mail[]>('mails')` reads /control/mails. */
  get: async <T>(path: string) => (await control(url, 'GET', path)) as T,
  post: (path: string, body: unknown = {}) => control(url, 'POST', path, body),
  patch: (path: string, body: unknown) => control(url, 'PATCH', path, body),
  delete: (path: string) => control(url, 'DELETE', path),
  /** Opens the link in the running app, which on a busy machine is late to listen. */
  openLink: (link: string) =>
    eventually('an app that hears the link', async () => {
      const { phones } = (await control(url, 'POST', 'link', { url: link })) as { phones: number };
      return phones > 0;
    }),
  /** Every request whose method and path match, oldest first. */
  requests: async (method = '', path: RegExp | string = '') => {
    const all = (await control(url, 'GET', 'requests')) as CloudRequest[];
    return all.filter(
      request =>
        request.method.includes(method) &&
        (typeof path === 'string' ? request.path.includes(path) : path.test(request.path)),
    );
  },
  fault: (fault: Fault) => control(url, 'POST', 'faults', fault),
  clearFaults: () => control(url, 'DELETE', 'faults'),
  /** How many of the app's websockets are open. */
  openWebsockets: async (kind: 'device' | 'organisation') => {
    const { sockets } = (await control(url, 'POST', 'websockets', { kind, action: 'send', frames: [] })) as {
      sockets: number;
    };
    return sockets;
  },
  setOnline: (online: boolean) => control(url, 'POST', 'network', { online }),
});

export type Cloud = ReturnType<typeof makeCloud>;
