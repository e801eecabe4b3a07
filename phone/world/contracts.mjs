// What native code offers and takes, read from the sources of the installed packages: names, count and kinds of
// arguments. The stand-ins in ../native are held to it.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';

const read = path => readFileSync(path, 'utf8');
const skipped = /^(node_modules|build|test|androidTest|__tests__|__mocks__|Tests|generated)$/;
const filesIn = (folder, pattern) => {
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return skipped.test(entry.name) ? [] : filesIn(path, pattern);
    return pattern.test(entry.name) ? [path] : [];
  });
};
const packagesIn = folder =>
  readdirSync(folder)
    .filter(name => !name.startsWith('.'))
    .flatMap(name =>
      name.startsWith('@') ? readdirSync(join(folder, name)).map(own => join(folder, name, own)) : [join(folder, name)],
    );

// Turbo modules and views: by the specifications from which their native code is generated.

const kinds = {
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
const withoutNull = type => (type.type === 'NullableTypeAnnotation' ? withoutNull(type.typeAnnotation) : type);

/** What a stand-in answers of which nobody has said more. */
const emptyValue = (type, aliases) => {
  if (!type) return undefined;
  const kind = kinds[type.type];
  if (type.type === 'NullableTypeAnnotation') return null;
  if (type.type === 'TypeAliasTypeAnnotation') return emptyValue(aliases[type.name], aliases);
  if (type.type === 'ObjectTypeAnnotation')
    return Object.fromEntries(
      (type.properties ?? [])
        .filter(own => !own.optional)
        .map(own => [own.name, emptyValue(own.typeAnnotation, aliases)]),
    );
  return (
    { boolean: false, number: 0, string: '', array: [], object: {} }[kind] ??
    (type.type.startsWith('String') ? '' : undefined)
  );
};

const methodOf = ({ typeAnnotation }, aliases) => {
  const { params, returnTypeAnnotation: returned } = withoutNull(typeAnnotation);
  const isPromise = returned.type === 'PromiseTypeAnnotation';
  return {
    params: params.map(({ typeAnnotation: type, optional }) => ({
      kind: kinds[withoutNull(type).type] ?? 'any',
      isOptional: Boolean(optional) || type.type === 'NullableTypeAnnotation',
    })),
    isPromise,
    value: emptyValue(isPromise ? returned.elementType : returned, aliases),
  };
};

const propOf = ({ typeAnnotation: type }) => {
  if (type.options) return { options: type.options };
  return kinds[type.type] && { kind: kinds[type.type], isInteger: type.type === 'Int32TypeAnnotation' };
};

/** One name may have a specification for each system. */
const ofOther = { android: /(IOS|Ios)\.\w+$/, ios: /Android\.\w+$/ };

const readSpecifications = (root, system) => {
  const require = createRequire(join(root, 'package.json'));
  const { FlowParser } = require('@react-native/codegen/lib/parsers/flow/parser');
  const { TypeScriptParser } = require('@react-native/codegen/lib/parsers/typescript/parser');
  const turbo = {};
  const views = {};
  for (const folder of packagesIn(join(root, 'node_modules'))) {
    if (!existsSync(join(folder, 'package.json'))) continue;
    const { codegenConfig } = JSON.parse(read(join(folder, 'package.json')));
    if (!codegenConfig) continue;
    const sources =
      folder === join(root, 'node_modules/react-native')
        ? ['src/private', 'Libraries']
        : [codegenConfig.libraries ?? codegenConfig].flat().map(({ jsSrcsDir }) => jsSrcsDir ?? '');
    for (const path of sources.flatMap(source =>
      filesIn(join(folder, source), /^Native.*\.(ts|tsx|js)$|NativeComponent.*\.(ts|tsx|js)$/),
    )) {
      if (
        path.endsWith('.d.ts') ||
        ofOther[system].test(path) ||
        !/TurboModule|codegenNativeComponent/.test(read(path))
      )
        continue;
      let modules;
      try {
        ({ modules } = (path.endsWith('.js') ? new FlowParser() : new TypeScriptParser()).parseFile(path));
      } catch {
        continue; // Without a specification in it.
      }
      for (const found of Object.values(modules))
        if (found.type === 'NativeModule')
          turbo[found.moduleName] = {
            methods: Object.fromEntries(
              found.spec.methods.map(method => [method.name, methodOf(method, found.aliasMap)]),
            ),
            events: found.spec.eventEmitters.map(({ name }) => name),
          };
        else
          for (const [name, { props }] of Object.entries(found.components))
            views[name] = Object.fromEntries(props.map(prop => [prop.name, propOf(prop)]).filter(([, prop]) => prop));
    }
  }
  return { turbo, views };
};

// Expo's modules: by their definitions in Kotlin and Swift.

const kindOf = type => {
  if (/^(String|URL|Uri)\b/.test(type)) return 'string';
  if (/^(Int|Long|Double|Float|Number|TimeInterval|CGFloat)\b/.test(type)) return 'number';
  if (type.startsWith('Bool')) return 'boolean';
  if (/^(ByteArray|Data)\b/.test(type)) return 'bytes';
  return 'any';
};
const splitParams = text => {
  const parts = [];
  let depth = 0;
  let part = '';
  for (const sign of `${text},`) {
    if ('<([{'.includes(sign)) depth++;
    if ('>)]}'.includes(sign)) depth--;
    if (sign === ',' && depth === 0) {
      if (part.trim()) parts.push(part.trim());
      part = '';
    } else part += sign;
  }
  return parts;
};
const paramsOf = text =>
  splitParams(text)
    .map(part => part.slice(part.indexOf(':') + 1).trim())
    .filter(type => !/^Promise\b/.test(type))
    .map(type => ({ kind: kindOf(type), isOptional: /\?$|=/.test(type) }));

/** undefined where a definition only names the function that does it. */
const paramsAfter = text => {
  const kotlin = /^(?:\s*Coroutine)?\s*\{\s*((?:\w+\s*:\s*[^{}]+?)?)\s*->/.exec(text);
  if (kotlin) return paramsOf(kotlin[1]);
  const swift = /^\s*\{\s*(?:\[[^\]]*\]\s*)?\(([^{}]*?)\)\s*(?:async\s*)?(?:throws\s*)?(?:->\s*[^{}]+?)?\s+in\b/.exec(
    text,
  );
  if (swift) return paramsOf(swift[1]);
  return /^\s*(Coroutine\s*)?\{/.test(text) ? [] : undefined;
};

const itemPattern =
  /\b(Function|AsyncFunction|StaticFunction|StaticAsyncFunction|Property|Constant|Class|View|Events|Prop)\b(?:<[^(\n]*>)?\(\s*([^),{]*)[^)\n]*\)?/g;
const readExpoModule = text => {
  const module = { functions: {}, constants: [], classes: {}, props: [], events: [] };
  let owner = module;
  for (const found of text.matchAll(itemPattern)) {
    const [all, kind, first] = found;
    const name = /"([^"]+)"/.exec(first)?.[1] ?? first.replace(/::class|\.self/, '').trim();
    if (kind === 'Class') owner = module.classes[name] = { functions: {} };
    else if (kind === 'View') owner = { functions: {} };
    else if (kind === 'Prop') module.props.push(name);
    else if (kind === 'Events') module.events.push(...[...all.matchAll(/"([^"]+)"/g)].map(([, event]) => event));
    else if (/Function/.test(kind)) {
      const params =
        all.endsWith(')') && !all.includes(',')
          ? paramsAfter(text.slice(found.index + all.length, found.index + all.length + 600))
          : undefined;
      const isOfClass = owner !== module && !kind.startsWith('Static');
      owner.functions[name] = {
        params: isOfClass ? params?.slice(1) : params,
        isAsync: kind.includes('Async'),
        isStatic: kind.startsWith('Static'),
      };
    } else if (owner === module) module.constants.push(name);
  }
  return module;
};
// Since Expo 58 also by classes whose members carry @JS.
const ownerPattern = /@ExpoModule\(\s*(?:name\s*=\s*)?"([^"]+)"([^)]*)\)/;
const memberPattern =
  /@JS\b(?:\([^)]*\))?((?:\s+(?!(?:fun|func|va[lr])\b)@?[\w:]+(?:\([^)]*\))?)*)\s+(fun|func|va[lr])\s+(\w+)/g;
/** The text between two brackets, and the rest of their line. */
const bracketsAt = (text, start) => {
  let [depth, end] = [0, start];
  do depth += { '(': 1, ')': -1 }[text[end++]] ?? 0;
  while (depth > 0 && end < text.length);
  return [text.slice(start + 1, end - 1), /.*/.exec(text.slice(end))[0]];
};
const readMembers = text => {
  const found = { functions: {}, constants: [] };
  for (const { 0: all, 1: words, 2: kind, 3: name, index } of text.matchAll(memberPattern)) {
    if (kind.startsWith('va')) {
      found.constants.push(name);
      continue;
    }
    const [params, rest] = bracketsAt(text, index + all.length);
    const isAsync = /\bsuspend\b/.test(words) || /^\s*async\b/.test(rest);
    found.functions[name] = { params: paramsOf(params), isAsync, isStatic: false };
  }
  return found;
};
const withMembers = (module, markedClasses, text, texts) => {
  const { functions, constants } = readMembers(text);
  Object.assign(module.functions, functions);
  module.constants.push(...constants);
  const marked = [...markedClasses.matchAll(/(\w+)(?:::class|\.self)/g)].map(([, name]) => name);
  for (const name of [...Object.keys(module.classes), ...marked]) {
    const own = texts.find(other => new RegExp(`\\bclass ${name}\\b`).test(other)) ?? '';
    module.classes[name] = { functions: { ...module.classes[name]?.functions, ...readMembers(own).functions } };
  }
  return module;
};

const readExpoModules = (root, system) => {
  const [folder, pattern] = system === 'android' ? ['android', /\.kt$/] : ['ios', /\.swift$/];
  const packages = [
    ...packagesIn(join(root, 'node_modules')).filter(path => /\/expo[^/]*$/.test(path)),
    ...packagesIn(join(root, 'modules')),
  ];
  const modules = {};
  for (const own of packages) {
    const texts = filesIn(join(own, folder), pattern).map(path => read(path).replace(/\/\/.*$/gm, ''));
    for (const text of texts) {
      const [, marked, markedClasses] = ownerPattern.exec(text) ?? [];
      const [, quoted, constant] = /\bName\((?:"([^"]+)"|(\w+))\)/.exec(text) ?? [];
      const name = marked ?? quoted ?? (constant && new RegExp(`\\b${constant}\\s*=\\s*"([^"]+)"`).exec(text)?.[1]);
      if (marked) modules[name] = withMembers(readExpoModule(text), markedClasses, text, texts);
      else if (name && /ModuleDefinition/.test(text)) modules[name] = readExpoModule(text);
    }
  }
  return modules;
};

// Older modules: by the methods that they export in Java and Objective-C.

const olderModules = { BlePlx: 'react-native-ble-plx', NotifeeApiModule: 'react-native-notify-kit' };
const olderKind = type => {
  if (/String/.test(type)) return 'string';
  if (/^(int|double|float|Integer|Double|NSInteger|NSUInteger|NSNumber)/.test(type)) return 'number';
  if (/^(boolean|Boolean|BOOL)/.test(type)) return 'boolean';
  if (/Array/.test(type)) return 'array';
  return 'object';
};
const readOlderModule = (folder, system) => {
  const methods = {};
  const add = (name, types) => {
    const own = types.filter(type => !/Promise/.test(type));
    const isOptional = type => system === 'ios' || /^[A-Z]/.test(type);
    methods[name] = {
      params: own.map(type => ({ kind: olderKind(type), isOptional: isOptional(type) })),
      isPromise: own.length < types.length,
      value: null,
    };
  };
  if (system === 'android')
    for (const path of filesIn(join(folder, 'android'), /Module\.java$/))
      for (const [, name, params] of read(path).matchAll(/@ReactMethod[\s\S]{0,60}?public void (\w+)\(([^)]*)\)/g))
        add(
          name,
          splitParams(params).map(part => part.replace(/@\w+\s+|final\s+/g, '').split(/\s+/)[0]),
        );
  else
    for (const path of filesIn(join(folder, 'ios'), /\.mm?$/))
      for (const [, name, rest] of read(path).matchAll(/RCT_EXPORT_METHOD\(\s*(\w+)([\s\S]*?)\)\s*\{/g))
        add(
          name,
          [...rest.matchAll(/:\s*\(([^)]*)\)/g)].map(([, type]) =>
            type.replace(/nonnull|nullable|_Nullable|_Nonnull/g, '').trim(),
          ),
        );
  return methods;
};

/** React Native's own switches, with the values of a release. */
const readFeatureFlags = root => {
  const flags = {};
  for (const file of ['ReactNativeFeatureFlagsDefaults.h', 'ReactNativeFeatureFlagsOverridesOSSStable.h'])
    for (const [, name, value] of read(
      join(root, 'node_modules/react-native/ReactCommon/react/featureflags', file),
    ).matchAll(/(?:bool|double)\s+(\w+)\(\)\s*override\s*\{\s*return\s+([^;]+);/g))
      flags[name] = value === 'true' ? true : value === 'false' ? false : Number(value);
  return flags;
};

export const readContracts = (root, system) => ({
  version: JSON.parse(read(join(root, 'node_modules/react-native/package.json'))).version,
  ...readSpecifications(root, system),
  expo: readExpoModules(root, system),
  older: Object.fromEntries(
    Object.entries(olderModules).map(([name, folder]) => [
      name,
      readOlderModule(join(root, 'node_modules', folder), system),
    ]),
  ),
  flags: readFeatureFlags(root),
});
