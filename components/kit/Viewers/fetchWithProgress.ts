/** Reads a document as a whole and tells how much of it has come. */
export const fetchWithProgress = async (
  uri: string,
  onProgress: (fraction: number) => void,
  signal: AbortSignal,
): Promise<Blob> => {
  const answer = await fetch(uri, { signal });
  if (!answer.ok || !answer.body) throw new Error(`The server answered ${answer.status}`);
  const total = Number(answer.headers.get('Content-Length'));
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let received = 0;
  for (const reader = answer.body.getReader(); ;) {
    const { done, value } = await reader.read();
    if (done) break;
    parts.push(value);
    received += value.length;
    if (total > 0) onProgress(Math.min(1, received / total));
  }
  return new Blob(parts, { type: 'application/pdf' });
};
