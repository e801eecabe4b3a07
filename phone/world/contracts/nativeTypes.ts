// Parameters as Kotlin, Java and Swift write them.
import type { Param } from './types';

const kinds: [RegExp, string][] = [
  [/^(String|URL|Uri)\b/, 'string'],
  [/^(Int|Long|Double|Float|Number|TimeInterval|CGFloat)\b/, 'number'],
  [/^Bool/, 'boolean'],
  [/^(ByteArray|Data)\b/, 'bytes'],
];
const kindOf = (type: string) => kinds.find(([pattern]) => pattern.test(type))?.[1] ?? 'any';

/** At the commas that stand in no brackets. */
export const splitParams = (text: string): string[] => {
  const parts = [''];
  let depth = 0;
  for (const sign of text) {
    if ('<([{'.includes(sign)) depth++;
    if ('>)]}'.includes(sign)) depth--;
    if (sign === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += sign;
  }
  return parts.map(part => part.trim()).filter(Boolean);
};

export const paramsOf = (text: string): Param[] =>
  splitParams(text)
    .map(part => part.slice(part.indexOf(':') + 1).trim())
    .filter(type => !/^Promise\b/.test(type))
    .map(type => ({ kind: kindOf(type), isOptional: /\?$|=/.test(type) }));
