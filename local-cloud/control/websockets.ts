// Closes, breaks, refuses or feeds the app's websockets.
import { connected, refuseNext, type ChannelKind } from '../core/channels';
import { invalid } from '../core/errors';
import { isRecord, listOr, numberOr, text } from '../core/fields';

// An empty text with a reserved bit set, which a client answers with an error at once.
const brokenFrame = Buffer.from([0xa1, 0x00]);

const asText = (frame: unknown) => (typeof frame === 'string' ? frame : JSON.stringify(frame));

export function driveWebsockets(body: unknown) {
  const kind = text(body, 'kind') as ChannelKind;
  if (kind !== 'device' && kind !== 'organisation') throw invalid('kind must be "device" or "organisation"');
  const clients = connected(kind);
  const action = text(body, 'action');
  switch (action) {
    case 'close':
      for (const { socket } of clients) socket.close(1001);
      break;
    case 'fail':
      for (const { wire } of clients) wire.write(brokenFrame);
      break;
    case 'refuse':
      refuseNext(kind, numberOr(body, 'times', 1));
      for (const { socket } of clients) socket.close(1001);
      break;
    case 'send': {
      // "frame" sends one, "frames" a whole burst.
      const frames = isRecord(body) && 'frame' in body ? [body.frame] : listOr(body, 'frames');
      for (const { socket } of clients) for (const frame of frames) socket.send(asText(frame));
      break;
    }
    default:
      throw invalid('action must be "close", "fail", "refuse" or "send"');
  }
  return { sockets: clients.length };
}
