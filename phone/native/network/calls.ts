// A request on its way to the network, its answer in two parts as it arrives: the headers, then the body.
import type { Sent } from '../../world/network/calls';
import type { NativeBody } from '../../world/network/exchange';
import type { NativeHead } from '../../world/network/requests';
import { phone } from '../engine';
import { nextId, request, tell } from '../wire';

const brokenOff = phone.isAndroid ? 'unexpected end of stream' : 'The network connection was lost.';

export const startCall = (sent: Omit<Sent, 'id'>) => {
  const id = nextId();
  return {
    head: request<NativeHead>('call.start', { ...sent, id }),
    /** In base64. Asked for once, after the headers. */
    readBody: async () => {
      const { base64, isBroken } = await request<NativeBody>('call.body', id);
      if (isBroken) throw new Error(brokenOff);
      return base64;
    },
    end: () => tell('call.end', id),
  };
};
