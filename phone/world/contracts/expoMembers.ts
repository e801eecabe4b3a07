// Since Expo 58, modules may also be classes whose members carry @JS.
import { paramsOf } from './nativeTypes';
import type { ExpoContract, FunctionContract } from './types';

const memberPattern =
  /@JS\b(?:\([^)]*\))?((?:\s+(?!(?:fun|func|va[lr])\b)@?[\w:]+(?:\([^)]*\))?)*)\s+(fun|func|va[lr])\s+(\w+)/g;

/** The text between the brackets that open at a place, and the rest of their line. */
const bracketsAt = (text: string, start: number) => {
  let [depth, end] = [0, start];
  do {
    if (text[end] === '(') depth++;
    if (text[end] === ')') depth--;
    end++;
  } while (depth > 0 && end < text.length);
  return { inside: text.slice(start + 1, end - 1), rest: text.slice(end).split('\n', 1)[0] ?? '' };
};

const readMembers = (text: string) => {
  const functions: Record<string, FunctionContract> = {};
  const constants: string[] = [];
  for (const { 0: all, 1: words = '', 2: kind = '', 3: name = '', index } of text.matchAll(memberPattern))
    if (kind.startsWith('va')) constants.push(name);
    else {
      const { inside, rest } = bracketsAt(text, index + all.length);
      const isAsync = /\bsuspend\b/.test(words) || /^\s*async\b/.test(rest);
      functions[name] = { params: paramsOf(inside), isAsync, isStatic: false };
    }
  return { functions, constants };
};

/** Adds the members of the module and of the classes that it names; these may stand in other files. */
export const addMembers = (module: ExpoContract, namedClasses: string, text: string, texts: string[]): ExpoContract => {
  const { functions, constants } = readMembers(text);
  Object.assign(module.functions, functions);
  module.constants.push(...constants);
  const named = [...namedClasses.matchAll(/(\w+)(?:::class|\.self)/g)].map(([, name]) => name ?? '');
  for (const name of [...Object.keys(module.classes), ...named]) {
    const own = texts.find(other => new RegExp(`\\bclass ${name}\\b`).test(other)) ?? '';
    module.classes[name] = { functions: { ...module.classes[name]?.functions, ...readMembers(own).functions } };
  }
  return module;
};
