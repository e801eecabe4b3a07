/*
 * Drives the websocket saga through whole workflows, with fake sockets, a stubbed session and time
 * that the tests move forward. A test sends actions, passes time so that sockets open or reopen,
 * and plays the server by calling the callbacks set on a socket. The list of all sockets counts
 * the attempts, while the living ones show what is left of them. Pauses are checked at their edge:
 * nothing one millisecond early, a new socket at the full time.
 */
import { startWorkflow } from '@/test/workflow';
import { messageReceivedActions, WebSocketActions } from './actions';
import { FakeSocket } from './fakeSockets';
import { watchAllOpenWebSocketSaga } from './manager';

/**
 * Answers with a token unless a test queues another answer, which then serves a single reading of
 * the session.
 */
const session = jest.fn(async () => ({ idToken: { jwtToken: 'a.b.c' } }));
jest.mock('@/core/identity/AuthService', () => ({
  AuthService: class {
    getCurrentSession = () => session();
  },
}));

const realSocket = globalThis.WebSocket;
beforeEach(() => {
  // Tests count sockets from the start of the list, so those of the test before must be gone.
  FakeSocket.all = [];
  globalThis.WebSocket = FakeSocket as unknown as typeof WebSocket;
  // Each phone waits its own share of a pause: here all of it.
  jest.spyOn(Math, 'random').mockReturnValue(1);
  for (const level of ['info', 'warn'] as const) jest.spyOn(console, level).mockImplementation(() => undefined);
});
afterEach(() => {
  // The global was assigned, not spied on, so restoring the mocks would not bring the real one
  // back.
  globalThis.WebSocket = realSocket;
  jest.restoreAllMocks();
});

const { openAllWebSocket, closeAllWebSocket, openWebSocket } = WebSocketActions;

/**
 * Passes time first, because the sockets exist only once the session has been read. Reading the
 * actions at the end takes the opening ones away, so a test sees just what happens afterwards.
 */
const connected = async () => {
  const flow = startWorkflow(watchAllOpenWebSocketSaga);
  flow.send(openAllWebSocket('acme'));
  await flow.pass();
  FakeSocket.all.forEach(socket => socket.onopen?.());
  await flow.actions();
  return flow;
};

it('opens the device socket first, each with the token of the moment', async () => {
  const flow = await connected();
  expect(FakeSocket.living()).toEqual(['device acme', 'organisation acme']);
  // The space after "Bearer" must arrive encoded, and the token must end the address.
  expect(FakeSocket.last('device').address).toMatch(/\?slug=acme&Authorization=Bearer%20a\.b\.c$/);
  flow.send(openWebSocket('acme', 'ORG'));
  await flow.pass();
  expect(console.warn).toHaveBeenCalledWith('Websocket is already opened for ORG');
  expect(FakeSocket.all).toHaveLength(2);
});

it('reopens only the socket that the server closed, after two seconds', async () => {
  const flow = await connected();
  FakeSocket.last('organisation').onclose?.();
  await flow.pass(1999);
  expect(FakeSocket.all).toHaveLength(2);
  await flow.pass(1);
  expect(FakeSocket.all).toHaveLength(3);
  expect(FakeSocket.last('organisation').address).toContain('slug=acme');
  await flow.actions();
});

it('tries again when the session could not be renewed just now', async () => {
  // This failure carries a code and leads to another attempt after three seconds. The errors
  // without one in the signed-out test below leave the sockets closed.
  session.mockRejectedValueOnce(Object.assign(new Error('Network error'), { code: 'NetworkError' }));
  const flow = startWorkflow(watchAllOpenWebSocketSaga);
  flow.send(openWebSocket('acme', 'ORG'));
  await flow.pass(2999);
  expect(FakeSocket.all).toEqual([]);
  await flow.pass(1);
  expect(FakeSocket.living()).toEqual(['organisation acme']);
  await flow.actions();
});

it('opens a refused one again after three seconds, while the other goes on hearing', async () => {
  const flow = await connected();
  const failed = FakeSocket.last('device');
  failed.onerror?.({ message: 'Expected HTTP 101 response' });
  // A refused socket reports an error and then a close. The count of three sockets below shows
  // that the pair leads to one reopening, not two.
  failed.onclose?.();
  await flow.pass(2999);
  expect(FakeSocket.living()).toEqual(['organisation acme']);
  await flow.pass(1);
  expect(FakeSocket.living()).toEqual(['organisation acme', 'device acme']);
  expect(FakeSocket.all).toHaveLength(3);
  await flow.actions();
});

it('opens one that has died without a word again, and leaves the one that hears', async () => {
  const flow = await connected();
  const begin = Date.now();
  // The device hears something every minute, the organisation nothing since its opening. The
  // silence limit is 630 seconds: the ten rounds make 600, and the 40 after them reach 640, which
  // leaves ten seconds for noticing the silence and reopening.
  for (let minutes = 0; minutes < 10; minutes += 1) {
    FakeSocket.last('device').onmessage?.({ data: '{"module":"powertrain"}' });
    await flow.pass(60_000);
  }
  await flow.pass(40_000);
  // In order of creation: the device, the silent organisation socket that the app closed itself,
  // and its successor.
  expect(FakeSocket.all.map(({ isClosedByApp }) => isClosedByApp)).toEqual([false, true, false]);
  expect(FakeSocket.living()).toEqual(['device acme', 'organisation acme']);
  const ends = (await flow.actions()).filter(({ type }) => type === WebSocketActions.webSocketClosed.type);
  // How long nobody had listened decides how much is read again.
  expect(ends).toEqual([expect.objectContaining({ socketType: 'ORG', deafSince: begin })]);
});

// At a constant pause of three seconds, these 120 seconds would hold about forty attempts. Fewer
// than eight are possible only if the pause grows.
it('asks a cloud that refuses less and less often', async () => {
  const flow = startWorkflow(watchAllOpenWebSocketSaga);
  flow.send(openWebSocket('acme', 'ORG'));
  for (let seconds = 0; seconds < 120; seconds += 1) {
    await flow.pass(1000);
    // During a pause there is no living socket, and the last one made has already failed, so it
    // must not fail again.
    if (FakeSocket.living().length > 0) FakeSocket.last('organisation').onerror?.({});
  }
  expect(FakeSocket.all.length).toBeLessThan(8);
  await flow.actions();
});

it.each([
  ['open sockets', () => undefined],
  ['a reopening planned after a close', () => FakeSocket.last('device').onclose?.()],
  ['a reopening planned after an error', () => FakeSocket.last('organisation').onerror?.({})],
])('a closing of all ends %s for good', async (_, happens) => {
  const flow = await connected();
  happens();
  flow.send(closeAllWebSocket());
  // Ten seconds outlast both first pauses, two seconds after a close and three after an error, so
  // a reopening that survived would show up here.
  await flow.pass(10_000);
  expect(FakeSocket.living()).toEqual([]);
  flow.send(openAllWebSocket('beta'));
  await flow.pass();
  expect(FakeSocket.living()).toEqual(['device beta', 'organisation beta']);
  await flow.actions();
});

it('closing all while the session is still being read leaves everything closed', async () => {
  const flow = startWorkflow(watchAllOpenWebSocketSaga);
  session.mockImplementationOnce(
    () => new Promise(resolve => setTimeout(() => resolve({ idToken: { jwtToken: 'late' } }), 500)),
  );
  flow.send(openAllWebSocket('acme'));
  await flow.pass();
  flow.send(openAllWebSocket('acme'));
  flow.send(closeAllWebSocket());
  // Goes far beyond the 500 milliseconds of the slow reading: a token that arrives after the
  // closing must not open a socket.
  await flow.pass(10_000);
  expect(FakeSocket.living()).toEqual([]);
  await flow.actions();
});

it('closing and opening all at once makes new websockets, also while the session is still being read', async () => {
  const flow = await connected();
  FakeSocket.last('organisation').onclose?.();
  session.mockImplementationOnce(
    () => new Promise(resolve => setTimeout(() => resolve({ idToken: { jwtToken: 'late' } }), 500)),
  );
  // By now the organisation's websocket is being reopened, and waits for the session.
  await flow.pass(2100);
  // At 2100 milliseconds the reopening has been waiting for its session since 2000 and would get
  // it at 2500. The next 500 lead to 2600, past that moment. Four sockets are the first two and
  // the two new ones; a fifth would come from the abandoned attempt.
  flow.send(closeAllWebSocket());
  flow.send(openAllWebSocket('acme'));
  await flow.pass(500);
  expect(FakeSocket.living()).toEqual(['device acme', 'organisation acme']);
  expect(FakeSocket.all).toHaveLength(4);
  await flow.actions();
});

it('opening again while a socket connects makes no second one', async () => {
  const flow = startWorkflow(watchAllOpenWebSocketSaga);
  flow.send(openAllWebSocket('acme'));
  // Sent before any time passes, so the first request has no socket yet that could give it away.
  flow.send(openAllWebSocket('acme'));
  await flow.pass();
  expect(FakeSocket.all).toHaveLength(2);
  await flow.actions();
});

it('passes messages on and ignores unreadable frames', async () => {
  const flow = await connected();
  // The handler can be called apart from its socket, since it uses nothing of "this".
  const { onmessage } = FakeSocket.last('device');
  for (const data of [
    '{"module":',
    '[1]',
    'null',
    '{"no":"module"}',
    new ArrayBuffer(2),
    '{"module":"powertrain","payload":{"success":true}}',
  ])
    onmessage?.({ data });
  // Comparing the whole list also proves that the five frames before the last one led to no
  // action.
  expect(await flow.actions()).toEqual([messageReceivedActions({ module: 'powertrain', payload: { success: true } })]);
});

it('stays closed while nobody is signed in', async () => {
  const flow = startWorkflow(watchAllOpenWebSocketSaga);
  session.mockRejectedValueOnce(new Error('No current user')).mockRejectedValueOnce(new Error('No network'));
  flow.send(openAllWebSocket('acme'));
  await flow.actions();
  expect(FakeSocket.all).toEqual([]);
  expect(console.info).toHaveBeenCalledWith('websocket getURL returned with null as the user is logged out');
});
