// React Native's modules and views: by the typed interfaces from which their native code is generated.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { FlowParser } from '@react-native/codegen/lib/parsers/flow/parser';
import { TypeScriptParser } from '@react-native/codegen/lib/parsers/typescript/parser';
import type { System } from '../../types';
import { filesIn, packagesIn, read } from './packages';
import type { Contracts, MethodContract, PropContract } from './types';

/** A type as the generator's parsers write it down, of which each kind has some of these. */
interface Type {
  type: string;
  name?: string;
  options?: unknown[];
  typeAnnotation?: Type;
  elementType?: Type;
  properties?: Field[];
  params?: Field[];
  returnTypeAnnotation?: Type;
}
interface Field {
  name: string;
  optional?: boolean;
  typeAnnotation: Type;
}
type Aliases = Record<string, Type>;
type Found =
  | { type: 'NativeModule'; moduleName: string; aliasMap: Aliases; spec: { methods: Field[]; eventEmitters: Field[] } }
  | { type: 'Component'; components: Record<string, { props: Field[] }> };

const kinds: Record<string, string> = {
  BooleanTypeAnnotation: 'boolean',
  NumberTypeAnnotation: 'number',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  StringTypeAnnotation: 'string',
  ArrayTypeAnnotation: 'array',
  FunctionTypeAnnotation: 'function',
  ObjectTypeAnnotation: 'object',
  GenericObjectTypeAnnotation: 'object',
  TypeAliasTypeAnnotation: 'object',
};
const empty: Record<string, unknown> = { boolean: false, number: 0, string: '', array: [], object: {} };

const isNullable = ({ type }: Type) => type === 'NullableTypeAnnotation';
const withoutNull = (type: Type): Type => (isNullable(type) ? withoutNull(type.typeAnnotation!) : type);

const emptyValue = (type: Type | undefined, aliases: Aliases): unknown => {
  if (!type) return undefined;
  if (isNullable(type)) return null;
  if (type.type === 'TypeAliasTypeAnnotation') return emptyValue(aliases[type.name!], aliases);
  if (type.type === 'ObjectTypeAnnotation') {
    const due = (type.properties ?? []).filter(({ optional }) => !optional);
    return Object.fromEntries(due.map(own => [own.name, emptyValue(own.typeAnnotation, aliases)]));
  }
  return type.type.startsWith('String') ? '' : empty[kinds[type.type] ?? ''];
};

const methodOf = ({ typeAnnotation }: Field, aliases: Aliases): MethodContract => {
  const { params = [], returnTypeAnnotation: returned } = withoutNull(typeAnnotation);
  const isPromise = returned?.type === 'PromiseTypeAnnotation';
  return {
    params: params.map(({ typeAnnotation: type, optional }) => ({
      kind: kinds[withoutNull(type).type] ?? 'any',
      isOptional: Boolean(optional) || isNullable(type),
    })),
    isPromise,
    value: emptyValue(isPromise ? returned.elementType : returned, aliases),
  };
};

const propOf = ({ typeAnnotation: type }: Field): PropContract | undefined => {
  if (type.options) return { options: type.options };
  const kind = kinds[type.type];
  return kind ? { kind, isInteger: type.type === 'Int32TypeAnnotation' } : undefined;
};
const propsOf = (props: Field[]) =>
  Object.fromEntries(props.flatMap(prop => (propOf(prop) ? [[prop.name, propOf(prop)!]] : [])));

/** One name may be declared for each system. */
const ofOther = { android: /(IOS|Ios)\.\w+$/, ios: /Android\.\w+$/ };

interface CodegenConfig {
  jsSrcsDir?: string;
  libraries?: { jsSrcsDir?: string }[];
}
const foldersOf = (own: string) => {
  if (!existsSync(join(own, 'package.json'))) return [];
  const { name, codegenConfig } = JSON.parse(read(join(own, 'package.json'))) as {
    name: string;
    codegenConfig?: CodegenConfig;
  };
  if (!codegenConfig) return [];
  if (name === 'react-native') return [join(own, 'src/private'), join(own, 'Libraries')];
  return (codegenConfig.libraries ?? [codegenConfig]).map(({ jsSrcsDir }) => join(own, jsSrcsDir ?? ''));
};

const declarationsIn = (path: string): Found[] => {
  const parser = path.endsWith('.js') ? new FlowParser() : new TypeScriptParser();
  try {
    return Object.values(parser.parseFile(path).modules) as unknown as Found[];
  } catch {
    // It imports one, but holds none.
    return [];
  }
};

export const readDeclarations = (system: System): Pick<Contracts, 'modules' | 'views'> => {
  const contracts: Pick<Contracts, 'modules' | 'views'> = { modules: {}, views: {} };
  const files = packagesIn('node_modules')
    .flatMap(foldersOf)
    .flatMap(folder => filesIn(folder, /(^Native.*|NativeComponent.*)\.(ts|tsx|js)$/))
    .filter(path => !path.endsWith('.d.ts') && !ofOther[system].test(path))
    .filter(path => /TurboModule|codegenNativeComponent/.test(read(path)));
  for (const found of files.flatMap(declarationsIn))
    if (found.type === 'NativeModule') {
      const { methods, eventEmitters } = found.spec;
      contracts.modules[found.moduleName] = {
        methods: Object.fromEntries(methods.map(method => [method.name, methodOf(method, found.aliasMap)])),
        events: eventEmitters.map(({ name }) => name),
      };
    } else for (const [name, { props }] of Object.entries(found.components)) contracts.views[name] = propsOf(props);
  return contracts;
};
