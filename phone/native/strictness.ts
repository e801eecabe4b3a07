// Holds callers of native code to its signatures, which are read from the installed packages' sources.
import type { Param, PropContract } from '../world/contracts/types';
import { isBytes } from './bytes';
import { contracts, phone } from './engine';
import { complain, plain } from './wire';

const kindOf = (value: unknown) => {
  if (value === null) return 'null';
  if (Array.isArray(value)) return 'array';
  return isBytes(value) ? 'bytes' : typeof value;
};
const fits = (value: unknown, kind: string) =>
  kind === 'any' || kindOf(value) === kind || (kind === 'object' && isBytes(value));
const isMissing = (value: unknown) => value === null || value === undefined;

const refuse = (text: string): never => {
  complain('Refused:', text);
  throw new Error(text);
};

/** React Native's modules: the very number of arguments; Android lets null through for whatever is an object there. */
export const checkCall = (name: string, params: Param[], args: unknown[]): void => {
  if (args.length !== params.length)
    refuse(`${name} called with ${args.length} arguments (expected argument count: ${params.length})`);
  params.forEach(({ kind, isOptional }, at) => {
    const mayMiss = isOptional || (phone.isAndroid && !['number', 'boolean'].includes(kind));
    if (!(isMissing(args[at]) ? mayMiss : fits(args[at], kind)))
      refuse(`${name}: argument ${at + 1} must be ${kind}, is ${kindOf(args[at])}`);
  });
};

/** Expo's modules: what may be missing may be left out at the end. */
export const checkExpoCall = (name: string, params: Param[], args: unknown[]): void => {
  const needed = params.reduce((count, { isOptional }, at) => (isOptional ? count : at + 1), 0);
  if (args.length < needed || args.length > params.length)
    refuse(`${name}: received ${args.length} arguments, but ${params.length} was expected`);
  params.forEach(({ kind, isOptional }, at) => {
    if (!(isMissing(args[at]) ? isOptional || at >= args.length : fits(args[at], kind)))
      refuse(`${name}: the argument at index ${at} cannot be cast to type ${kind} (received ${kindOf(args[at])})`);
  });
};

const takes = ({ options, kind = 'any', isInteger }: PropContract, value: unknown) =>
  options ? options.includes(value) : fits(value, kind) && !(isInteger && Number(value) % 1 !== 0);
const refusedProps = new Set<string>();

/** An unknown word for a prop with a fixed list of them ends the app on Android. */
export const checkProps = (view: string, props: object | undefined): void => {
  const contract = contracts.views[view.replace(/^RCT/, '')] ?? contracts.views[view];
  if (!contract || !props) return;
  for (const [name, value] of Object.entries(props)) {
    const wanted = contract[name];
    if (!wanted || isMissing(value) || takes(wanted, value)) continue;
    const text = `<${view} ${name}={${plain(value)}}>`;
    if (!refusedProps.has(text))
      complain(
        'Refused prop:',
        text,
        'takes',
        wanted.options?.join(', ') ?? (wanted.isInteger ? 'integer' : wanted.kind),
      );
    refusedProps.add(text);
  }
};
