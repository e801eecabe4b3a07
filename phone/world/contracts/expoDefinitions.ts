// Most of Expo's modules define themselves by calls: Function("name") { text: String -> ... }.
import { paramsOf } from './nativeTypes';
import type { ClassContract, ExpoContract, Param } from './types';

const kotlin = /^(?:\s*Coroutine)?\s*\{\s*((?:\w+\s*:\s*[^{}]+?)?)\s*->/;
const swift = /^\s*\{\s*(?:\[[^\]]*\]\s*)?\(([^{}]*?)\)\s*(?:async\s*)?(?:throws\s*)?(?:->\s*[^{}]+?)?\s+in\b/;

/** undefined where the definition only names the function that does it. */
const paramsAfter = (text: string): Param[] | undefined => {
  const list = kotlin.exec(text)?.[1] ?? swift.exec(text)?.[1];
  if (list !== undefined) return paramsOf(list);
  return /^\s*(Coroutine\s*)?\{/.test(text) ? [] : undefined;
};

const itemPattern =
  /\b(Function|AsyncFunction|StaticFunction|StaticAsyncFunction|Property|Constant|Class|View|Events|Prop)\b(?:<[^(\n]*>)?\(\s*([^),{]*)[^)\n]*\)?/g;
const quoted = (text: string) => [...text.matchAll(/"([^"]+)"/g)].map(([, word]) => word ?? '');

export const readDefinition = (text: string): ExpoContract => {
  const module: ExpoContract = { functions: {}, constants: [], classes: {}, props: [], events: [] };
  let owner: ClassContract = module;
  const addFunction = (kind: string, name: string, params: Param[] | undefined) => {
    const isStatic = kind.startsWith('Static');
    // The first one of a class's own function is the object itself.
    const given = owner !== module && !isStatic ? params?.slice(1) : params;
    owner.functions[name] = { ...(given && { params: given }), isAsync: kind.includes('Async'), isStatic };
  };
  for (const { 0: all, 1: kind = '', 2: first = '', index } of text.matchAll(itemPattern)) {
    const name = quoted(first)[0] ?? first.replace(/::class|\.self/, '').trim();
    if (kind === 'Class') owner = module.classes[name] = { functions: {} };
    else if (kind === 'View') owner = { functions: {} };
    else if (kind === 'Prop') module.props.push(name);
    else if (kind === 'Events') module.events.push(...quoted(all));
    else if (kind.endsWith('Function')) {
      const end = index + all.length;
      const isTold = all.endsWith(')') && !all.includes(',');
      addFunction(kind, name, isTold ? paramsAfter(text.slice(end, end + 600)) : undefined);
    } else if (owner === module) module.constants.push(name);
  }
  return module;
};
