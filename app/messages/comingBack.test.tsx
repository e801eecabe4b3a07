/*
 * Checks what happens when the phone comes back, in two halves that meet in the cameBack action.
 * The first renders the connection handler, plays network and app state to it, and compares the
 * actions it dispatches. The second sends such actions to the watchReturns saga and checks whether
 * it asks for all missed changes, for a few, or for none. Time is moved by hand in both.
 */
import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { cameBack, fewNewsMissed, newsMissed } from '@/core/channels/missedNews';
import { WebSocketActions } from '@/core/channels/websocket/actions';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { startWorkflow } from '@/test/workflow';
import { watchReturns } from './missedNews';
import { WebsocketConnectionHandler } from './WebsocketConnectionHandler';

/**
 * Holds the listener that the app registers, so that network() can report a connection or its
 * loss.
 */
let mockNetwork: (facts: object) => void;
jest.mock('@/core/phone/reachability', () => ({
  listenToReachability: (listener: typeof mockNetwork) => {
    mockNetwork = listener;
    return () => undefined;
  },
}));

quieten('info');

const { openAllWebSocket, closeAllWebSocket, webSocketClosed, webSocketOpened } = WebSocketActions;
const network = (isOn: boolean) => act(() => mockNetwork({ isConnected: isOn, isInternetReachable: isOn }));
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

describe('the websockets', () => {
  let show: (state: AppStateStatus) => void;
  beforeEach(() => {
    jest.useFakeTimers();
    // Catches the handler for app states, so that show() can play the phone. If several are
    // registered, the last one counts.
    jest.spyOn(AppState, 'addEventListener').mockImplementation((_, handler) => {
      show = handler as typeof show;
      return { remove: () => undefined } as ReturnType<typeof AppState.addEventListener>;
    });
  });
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  // Time passes between background and active, because the length of the absence decides: 30
  // seconds open the websockets anew, 4 do not.
  const sleep = (seconds: number) => {
    act(() => show('background'));
    pass(seconds);
    act(() => show('active'));
  };

  it.each([
    ['a lost network', () => [network(false), network(true)], true],
    ['a long sleep', () => sleep(30), true],
    ['a short look at another app', () => sleep(4), false],
  ])('after %s open anew: %p', (_, leave, isAnew) => {
    const app = renderInApp(<WebsocketConnectionHandler />, { slug: { slug: 'acme' } });
    network(true);
    // The first time online is no return, so the handler waits its 5 seconds before it opens.
    pass(5);
    expect(app.dispatched).toEqual([openAllWebSocket('acme')]);
    app.dispatched.length = 0;
    leave();
    // The order matters: the old effect's clean-up closes the websockets before the new one opens
    // them, and cameBack comes after the opening. After a short look nothing at all may be
    // dispatched.
    expect(app.dispatched).toEqual(isAnew ? [closeAllWebSocket(), openAllWebSocket('acme'), cameBack('acme')] : []);
  });
});

describe('changes that were missed are read', () => {
  const missed = expect.objectContaining({ type: newsMissed.type });
  const come = () => {
    const flow = startWorkflow(watchReturns);
    flow.send(openAllWebSocket('acme'));
    flow.send(cameBack('acme'));
    return flow;
  };

  it('as soon as both websockets hear again', async () => {
    const flow = come();
    // One of the two is not enough, as changes for the other could still be lost after the
    // reading.
    flow.send(webSocketOpened('DEVICE'));
    expect(await flow.actions()).toEqual([]);
    flow.send(webSocketOpened('ORG'));
    expect(await flow.actions()).toEqual([missed]);
  });

  it('in part after some seconds: at the choice of an organisation, and when the cloud had closed one', async () => {
    const few = expect.objectContaining({ type: fewNewsMissed.type, slug: 'acme' });
    const flow = startWorkflow(watchReturns);
    flow.send(openAllWebSocket('acme'));
    flow.send(webSocketOpened('DEVICE'));
    flow.send(webSocketOpened('ORG'));
    expect(await flow.actions()).toEqual([few]);
    // This one doesn't stay open at first.
    for (let time = 1; time <= 3; time++) {
      // Each round is 2 seconds closed and 1 second open. Nine such seconds bring no reading; the
      // 9 quiet ones after them bring exactly one, however often the websocket had closed.
      flow.send(webSocketClosed('ORG', 'acme'));
      await flow.pass(2000);
      flow.send(webSocketOpened('ORG'));
      await flow.pass(1000);
    }
    expect(await flow.actions()).toEqual([]);
    await flow.pass(9000);
    expect(await flow.actions()).toEqual([few]);
  });

  it('in full when nothing had been heard for minutes', async () => {
    const flow = startWorkflow(watchReturns);
    flow.send(openAllWebSocket('acme'));
    await flow.pass(3000);
    // Takes out the actions that the opening itself caused, so that the last check sees only what
    // follows the closing.
    await flow.actions();
    // The time given is ten minutes ago, which is too long for a reading in part.
    flow.send(webSocketClosed('ORG', 'acme', Date.now() - 600_000));
    flow.send(webSocketOpened('ORG'));
    await flow.pass(10_000);
    expect(await flow.actions()).toEqual([missed]);
  });

  it('without websockets, when none can be opened', async () => {
    const flow = come();
    // Neither websocket reports that it opened; after 3 seconds the changes are read all the same.
    await flow.pass(3000);
    expect(await flow.actions()).toEqual([missed]);
  });

  it('not while the phone is away again', async () => {
    const flow = come();
    // Closing calls off the reading that cameBack had set going. The 10 seconds are well beyond
    // the 3 after which it would have come without websockets.
    flow.send(closeAllWebSocket());
    await flow.pass(10_000);
    expect(await flow.actions()).toEqual([]);
  });
});
