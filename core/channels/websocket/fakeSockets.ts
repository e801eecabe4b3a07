// Websockets for tests: nothing connects until the test says so.
export class FakeSocket {
  static all: FakeSocket[] = [];
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: unknown }) => void) | null = null;
  onerror: ((event: { message?: string }) => void) | null = null;
  onclose: (() => void) | null = null;
  isClosedByApp = false;

  constructor(readonly address: string) {
    FakeSocket.all.push(this);
  }

  close() {
    this.isClosedByApp = true;
  }

  /** Sockets that neither side has closed, by their endpoint's last word. */
  static living = () =>
    FakeSocket.all
      .filter(socket => socket.onclose && !socket.isClosedByApp)
      .map(socket => /ws\/(\w+)\?slug=(\w+)/.exec(socket.address)!.slice(1).join(' '));

  static last = (kind: 'device' | 'organisation') =>
    FakeSocket.all.findLast(socket => socket.address.includes(`/ws/${kind}`))!;
}
