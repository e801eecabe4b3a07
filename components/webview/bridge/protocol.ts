// What travels between the app and a chart page, as JSON text. The page greets; the app answers with event list 0
// (everything known so far) and then sends each write as the next number.
import { isRecord } from '@/core/utils/records';

export type FieldChange =
  | { value: unknown }
  // A list of which only some places changed.
  | { length: number; items: Record<string, unknown> };

export type BridgeEvent =
  | { kind: 'fields'; fields: Record<string, FieldChange> }
  | { kind: 'envelope'; field: string; type: string; data: unknown }
  | { kind: 'post'; type: string; data: unknown };

export interface ToPage {
  bridge: number;
  events: BridgeEvent[];
}

export type FromPage = { hello: true; missed?: number } | { call: string; args: unknown[] };

export const readToPage = (text: unknown): ToPage | null => {
  const message = readJson(text);
  return isRecord(message) && typeof message.bridge === 'number' && Array.isArray(message.events)
    ? (message as unknown as ToPage)
    : null;
};

export const readFromPage = (text: unknown): FromPage | null => {
  const message = readJson(text);
  if (!isRecord(message)) return null;
  if (message.hello === true)
    return typeof message.missed === 'number' ? { hello: true, missed: message.missed } : { hello: true };
  return typeof message.call === 'string' && Array.isArray(message.args)
    ? { call: message.call, args: message.args }
    : null;
};

const readJson = (text: unknown): unknown => {
  if (typeof text !== 'string') return null;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
};
