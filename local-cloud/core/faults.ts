// Failures on demand: a status, a delay or a dropped connection for the requests that a fault names.
import { flagOr, numberOr, text, textOr, isRecord } from './fields';
import { invalid } from './errors';

export type Fault = {
  service?: string;
  method?: string;
  /** Matched anywhere in the path after the service's prefix, query included. */
  path: RegExp;
  status?: number;
  body?: unknown;
  delayMs: number;
  drop: boolean;
  /** How many more requests it hits. */
  times: number;
};

let faults: Fault[] = [];

function pattern(source: string): RegExp {
  try {
    return new RegExp(source);
  } catch {
    throw invalid('path must be a regular expression');
  }
}

export function addFault(body: unknown) {
  faults.push({
    service: textOr(body, 'service', undefined),
    method: textOr(body, 'method', undefined)?.toUpperCase(),
    path: pattern(text(body, 'path')),
    status: numberOr(body, 'status', undefined),
    body: isRecord(body) ? body.body : undefined,
    delayMs: numberOr(body, 'delayMs', 0),
    drop: flagOr(body, 'drop', false),
    times: numberOr(body, 'times', Infinity),
  });
}

export const clearFaults = () => {
  faults = [];
};

export function takeFault(service: string, method: string, path: string): Fault | undefined {
  const hit = faults.find(
    fault => (fault.service ?? service) === service && (fault.method ?? method) === method && fault.path.test(path),
  );
  if (!hit) return undefined;
  hit.times -= 1;
  if (hit.times <= 0) faults = faults.filter(fault => fault !== hit);
  return hit;
}
