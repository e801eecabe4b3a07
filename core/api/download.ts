// Fetches a file from an address that needs no bearer.
import { concatByteArray } from '@/core/utils/bytes';
import { watchForStall } from './stall';

interface Options {
  /** From 0 to 1; never told when the server doesn't say how much there is. */
  onProgress?: (fraction: number) => void;
  signal?: AbortSignal;
}

interface Download {
  status: number;
  type: string;
  bytes: Uint8Array<ArrayBuffer>;
}

const readAll = async (answer: Response, onPart: (received: number) => void) => {
  const parts: Uint8Array[] = [];
  let received = 0;
  for (const reader = answer.body?.getReader(); reader;) {
    const { done, value } = await reader.read();
    if (done) break;
    parts.push(value);
    onPart((received += value.length));
  }
  return concatByteArray(parts);
};

/** Rejects when the file breaks off or stops moving. */
export const download = async (url: string, { onProgress, signal }: Options = {}): Promise<Download> => {
  const ending = new AbortController();
  const end = () => ending.abort();
  const stall = watchForStall(end);
  signal?.addEventListener('abort', end);
  try {
    const answer = await fetch(url, { signal: ending.signal });
    const whole = Number(answer.headers.get('Content-Length'));
    const bytes = await readAll(answer, received => {
      stall.moves();
      if (whole > 0) onProgress?.(Math.min(1, received / whole));
    });
    return { status: answer.status, type: answer.headers.get('Content-Type') ?? '', bytes };
  } finally {
    stall.stop();
    signal?.removeEventListener('abort', end);
  }
};
