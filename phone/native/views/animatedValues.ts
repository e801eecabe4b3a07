// The values of React Native's own animations: nodes that are computed from each other.
interface Config {
  type: string;
  value?: number;
  offset?: number;
  input?: number[] | number;
  inputRange?: number[];
  outputRange?: unknown[];
  extrapolateLeft?: string;
  extrapolateRight?: string;
  modulus?: number;
  min?: number;
  max?: number;
  transforms?: { type: string; property: string; nodeTag: number; value: unknown }[];
  style?: Record<string, number>;
  props?: Record<string, number>;
}
interface AnimatedNode {
  config: Config;
  value: number;
  offset: number;
  parents: number[];
}
const nodes = new Map<number, AnimatedNode>();

const interpolate = (config: Config, input: number): unknown => {
  const { inputRange = [], outputRange = [], extrapolateLeft, extrapolateRight } = config;
  if (typeof outputRange[0] !== 'number')
    return outputRange[inputRange.findIndex(from => input <= from)] ?? outputRange.at(-1);
  let at = 1;
  while (at < inputRange.length - 1 && input > inputRange[at]!) at++;
  const [from, to] = [inputRange[at - 1]!, inputRange[at]!];
  const [first, last] = [Number(outputRange[at - 1]), Number(outputRange[at])];
  const beyond = input < from ? extrapolateLeft : input > to ? extrapolateRight : 'extend';
  if (beyond === 'identity') return input;
  if (beyond === 'clamp') return input < from ? first : last;
  return first + ((input - from) / (to - from || 1)) * (last - first);
};

const numberOf = (tag: number | undefined) => Number(valueOf(tag));
const joined = (config: Config, join: (one: number, other: number) => number) =>
  [config.input ?? []].flat().map(numberOf).reduce(join);
const valuesOf = (tags: Record<string, number> = {}) =>
  Object.fromEntries(Object.entries(tags).map(([name, tag]) => [name, valueOf(tag)]));

const byType: Record<string, (node: AnimatedNode) => unknown> = {
  value: ({ value, offset }) => value + offset,
  interpolation: ({ config, parents }) => interpolate(config, numberOf(parents[0])),
  addition: ({ config }) => joined(config, (one, other) => one + other),
  subtraction: ({ config }) => joined(config, (one, other) => one - other),
  multiplication: ({ config }) => joined(config, (one, other) => one * other),
  division: ({ config }) => joined(config, (one, other) => one / other),
  modulus: ({ config }) => numberOf(config.input as number) % (config.modulus ?? 1),
  diffclamp: ({ config }) => Math.min(config.max!, Math.max(config.min!, numberOf(config.input as number))),
  transform: ({ config }) =>
    config.transforms?.map(({ type, property, nodeTag, value }) => ({
      [property]: type === 'animated' ? valueOf(nodeTag) : value,
    })),
  style: ({ config }) => valuesOf(config.style),
  props: ({ config }) => {
    const { style, ...others } = config.props ?? {};
    return { ...(style !== undefined && (valueOf(style) as object)), ...valuesOf(others) };
  },
};

export function valueOf(tag: number | undefined): unknown {
  const node = nodes.get(tag ?? -1);
  return node && byType[node.config.type]?.(node);
}

export const createNode = (tag: number, config: Config): void =>
  void nodes.set(tag, { config, value: config.value ?? 0, offset: config.offset ?? 0, parents: [] });
export const changeNode = (tag: number, change: Partial<AnimatedNode>): void => {
  const node = nodes.get(tag);
  if (node) Object.assign(node, change);
};
export const connectNodes = (parent: number, child: number): void => void nodes.get(child)?.parents.push(parent);
export const dropNode = (tag: number): void => void nodes.delete(tag);
