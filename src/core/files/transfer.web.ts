/** A browser sends from memory, so there is nothing to discard. */
import { send } from '../http/send';
import { decoded } from './base64';
import type { Prepared, Transfer } from './transferTypes';

/** The bytes must come without a type of their own, or the browser would name it in the header. */
const prepared = (bytes: Blob): Prepared => ({
  send: async (address) => {
    const body = bytes.slice(0, bytes.size, '');
    const answer = await send({ method: 'PUT', url: address, headers: { 'Content-Type': '' }, body, session: false });
    if (answer.failed) throw answer.failed;
    return answer.status;
  },
  discard: () => {},
});

export const transfer: Transfer = {
  fromBase64: async (text) => prepared(new Blob([decoded(text)])),
  /** Picked files are addresses within the page. */
  fromAddress: async (address) => prepared(await (await fetch(address)).blob()),
  localPath: async (address) => address,
  sizeOf: async (address) => (await (await fetch(address)).blob()).size,
  remove: (address) => URL.revokeObjectURL(address),
  // They end with the page.
  removeAll: () => {},
  bytesOf: async (address) => new Uint8Array(await (await fetch(address, { cache: 'no-store' })).arrayBuffer()),
};
