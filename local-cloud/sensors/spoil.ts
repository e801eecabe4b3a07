// Takes fields out of a reply, or puts something else in, as the switches say.
import type { Switches } from './switches';

type Fields = Record<string, unknown>;

/** `undefined` takes the field away. */
function put(document: Fields, path: string, value: unknown) {
  const steps = path.split('.');
  const last = steps.pop()!;
  const holder = steps.reduce<Fields | undefined>((inner, step) => inner?.[step] as Fields | undefined, document);
  if (holder && value === undefined) delete holder[last];
  else if (holder) holder[last] = value;
}

export function spoil(document: Fields, switches: Switches, request: string) {
  for (let hit = switches.take('without field', request); hit; hit = switches.take('without field', request))
    put(document, String(hit.value), undefined);
  const other = switches.take('other value', request);
  for (const [path, value] of Object.entries(other?.value ?? {})) put(document, path, value);
}
