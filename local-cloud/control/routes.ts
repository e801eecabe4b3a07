// Switches and views for tests and for people. They answer without a token.
import { addFault, clearFaults } from '../core/faults';
import { storedFile, storedFiles } from '../core/files';
import { invalid, notFound } from '../core/errors';
import { flagOr, text, textOr } from '../core/fields';
import { sentMails } from '../core/mails';
import { switchOddRecords } from '../core/oddRecords';
import { addPhone } from '../core/phone';
import { forgetRequests, loggedRequests } from '../core/requestLog';
import { page, Reply, route, type Route, type SocketRoute } from '../core/route';
import { findAccount } from '../identity/accounts';
import { openSession } from '../identity/sessions';
import { startSampleWorld } from '../sampleWorld';
import { controlPage } from './page';
import { openLink, push, registeredPhones, switchNetwork } from './phone';
import { driveWebsockets } from './websockets';

const open = { open: true };

/**
 * Opens a session from the email alone, so a test can skip the sign-in steps. The session is
 * spread last, so a `sub` of its own would win over the account's.
 */
const sessionFor = (email: string) => {
  const account = findAccount(email);
  if (!account) throw notFound(`The account ${email}`);
  return { sub: account.sub, ...openSession(account) };
};

export const routes: Route[] = [
  route('control', 'GET', '', () => page(controlPage), open),
  route('control', 'GET', 'health', () => ({ ok: true }), open),
  route('control', 'GET', 'requests', () => loggedRequests(), open),
  route('control', 'DELETE', 'requests', forgetRequests, open),
  route('control', 'POST', 'faults', ({ body }) => addFault(body), open),
  route('control', 'DELETE', 'faults', clearFaults, open),
  route('control', 'POST', 'odd-records', ({ body }) => switchOddRecords(flagOr(body, 'isOn', true)), open),
  route('control', 'POST', 'network', ({ body }) => switchNetwork(body), open),
  route('control', 'POST', 'websockets', ({ body }) => driveWebsockets(body), open),
  route('control', 'POST', 'push', ({ body }) => push(body), open),
  route('control', 'GET', 'phones', registeredPhones, open),
  route('control', 'POST', 'link', ({ body }) => openLink(body), open),
  route('control', 'POST', 'sessions', ({ body }) => sessionFor(text(body, 'email')), open),
  route('control', 'GET', 'mails', () => sentMails(), open),
  route(
    'control',
    'GET',
    'files',
    () => storedFiles().map(({ key, type, time, bytes }) => ({ key, type, time, size: bytes.length })),
    open,
  ),
  route(
    'control',
    'GET',
    'files/*',
    ({ params }) => {
      // `rest` is all that the "*" matched, slashes included and already decoded, so
      // "files/logs/a%20b.txt" looks up the key "logs/a b.txt".
      const file = storedFile(params.rest);
      if (!file) throw notFound('The file');
      // The type is the one stored with the upload, so a file may well be HTML. The sandbox policy
      // makes a browser open it without scripts and in an origin of its own, apart from the
      // control page.
      return new Reply(200, file.bytes, { 'Content-Type': file.type, 'Content-Security-Policy': 'sandbox' });
    },
    open,
  ),
  route(
    'control',
    'POST',
    'reset',
    ({ body }) => {
      // An absent or null size stays undefined and leaves the choice to `startSampleWorld`; an
      // empty text counts as a size and is refused.
      const size = textOr(body, 'size', undefined);
      if (size !== undefined && size !== 'small' && size !== 'large') throw invalid('size must be "small" or "large"');
      startSampleWorld(size);
    },
    open,
  ),
];

/**
 * A phone that connects without a token is added under the empty text.
 */
export const sockets: SocketRoute[] = [
  { path: '/control/phone', connect: (socket, url) => addPhone(socket, url.searchParams.get('token') ?? '') },
];
