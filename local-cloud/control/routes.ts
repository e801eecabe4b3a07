// Switches and views for tests and for people. They answer without a token.
import { clearFaults, addFault } from '../core/faults';
import { storedFiles } from '../core/files';
import { sentMails } from '../core/mails';
import { addPhone } from '../core/phone';
import { forgetRequests, loggedRequests } from '../core/requestLog';
import { route, type Route, type SocketRoute } from '../core/route';
import { resetWorld } from '../core/world';

const open = { open: true };

export const routes: Route[] = [
  route('control', 'GET', 'health', () => ({ ok: true }), open),
  route('control', 'GET', 'requests', () => loggedRequests(), open),
  route('control', 'DELETE', 'requests', () => forgetRequests(), open),
  route('control', 'POST', 'faults', ({ body }) => addFault(body), open),
  route('control', 'DELETE', 'faults', () => clearFaults(), open),
  route('control', 'GET', 'mails', () => sentMails(), open),
  route('control', 'GET', 'files', () => storedFiles().map(({ key, type, time, bytes }) => ({ key, type, time, size: bytes.length })), open),
  route('control', 'POST', 'reset', () => resetWorld(), open),
];

export const sockets: SocketRoute[] = [{ path: '/control/phone', connect: (socket, url) => addPhone(socket, url.searchParams.get('token') ?? '') }];
