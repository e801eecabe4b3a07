// Makes the rooms of a new feature, as the pattern feature has them: npx tsx scripts/newFeature.ts device/spare-parts
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const path = process.argv[2] ?? '';
const folder = join('features', path);

const fail = (reason: string): never => {
  console.error(reason);
  process.exit(1);
};

if (!/^[a-z][\w-]*(\/[a-z][\w-]*)*$/.test(path))
  fail('Name the new folder below features/, for example: device/spare-parts');
if (existsSync(folder)) fail(`${folder} exists already`);

const words = (path.split('/').pop() ?? '').split(/[-_]/);
const Name = words.map(word => word.charAt(0).toUpperCase() + word.slice(1)).join('');
const name = Name.charAt(0).toLowerCase() + Name.slice(1);
const prefix = `FEATURES/${path.toUpperCase().replace(/-/g, '_')}/FETCH`;
const Actions = `${Name}Actions`;
const fetch = `fetch${Name}`;

const rooms: Record<string, string> = {
  'types.ts': `/** As the cloud sends it. */
export interface ${Name}Record {
  id: number;
}
`,
  'actions.ts': `import { action } from '@/core/sagas/operation';
import type { ${Name}Record } from './types';

export const ${Actions} = {
  ${fetch}: action('${prefix}', (slug: string) => ({ payload: { slug } })),
  ${fetch}Success: action('${prefix}/SUCCESS', (payload: readonly ${Name}Record[]) => ({ payload })),
  ${fetch}Failure: action('${prefix}/FAILURE', (payload: string) => ({ payload })),
  ${fetch}Reset: action('${prefix}/RESET'),
};
`,
  'reducer.ts': `import { type FetchStatus, reducerOf } from '@/core/reducer';
import { ${Actions} } from './actions';
import type { ${Name}Record } from './types';

export interface ${Name}State {
  status: FetchStatus;
  list: readonly ${Name}Record[];
}

const initial: ${Name}State = { status: 'INIT', list: [] };

export const ${name} = reducerOf(initial, on => {
  on(${Actions}.${fetch}, state => ({ ...state, status: 'PROGRESS' }));
  on(${Actions}.${fetch}Success, (_, { payload }) => ({ status: 'SUCCESS', list: payload }));
  on(${Actions}.${fetch}Failure, state => ({ ...state, status: 'ERROR' }));
  on(${Actions}.${fetch}Reset, () => initial);
});
`,
  'saga.ts': `import { call, put, takeLatest } from 'typed-redux-saga';
import { httpGet, safeSaga, serverMessage } from '@/core/http';
import { ${Actions} } from './actions';
import type { ${Name}Record } from './types';

const get${Name} = (slug: string) => httpGet<{ results: ${Name}Record[] }>(\`orgs/\${slug}/${words.join('_')}\`);

function* ${fetch}({ payload }: ReturnType<typeof ${Actions}.${fetch}>) {
  const { results } = yield* call(get${Name}, payload.slug);
  yield* put(${Actions}.${fetch}Success(results));
}

function* ${fetch}Failed(error: unknown) {
  yield* put(${Actions}.${fetch}Failure(serverMessage(error)));
}

export function* watch${Name}Saga() {
  const { type } = ${Actions}.${fetch};
  const options = {
    progressId: type,
    showAPIErrorToast: true,
    outdatedBy: [${Actions}.${fetch}Reset.type],
    onError: ${fetch}Failed,
  };
  yield* takeLatest(type, safeSaga(${fetch}, options));
}
`,
  [`screens/${Name}Screen.tsx`]: `import { VTHeader } from '@/components/component';
import { VTSafeAreaView } from '@/components/core';
import type { ScreenProps } from '@/core/navigation';

export const ${Name}Screen = ({ navigation }: ScreenProps<'${Name}Screen'>) => (
  <VTSafeAreaView>
    <VTHeader isMenu navigation={navigation} navTitle="${words.join(' ')}" />
  </VTSafeAreaView>
);
`,
  'routes.ts': `export type ${Name}Routes = {
  ${Name}Screen: undefined;
};
`,
  'navigation.tsx': `import { createStackNavigator } from '@react-navigation/stack';
import { onDemand } from '@/components/screen-state/onDemand';
import { slidingStack } from '@/components/theme/slidingStack';
import type { ${Name}Routes } from './routes';

const Stack = createStackNavigator<${Name}Routes>();

const ${Name}Screen = onDemand(async () => (await import('./screens/${Name}Screen')).${Name}Screen);

export const ${Name}StackScreen = () => (
  <Stack.Navigator screenOptions={slidingStack}>
    <Stack.Screen name="${Name}Screen" component={${Name}Screen} />
  </Stack.Navigator>
);
`,
  'store.ts': `// What the store root takes from here: update functions and watchers.
export { ${name} } from './reducer';
export { watch${Name}Saga } from './saga';
`,
  'public.ts': `// What other features and the app may use. Components belong into views.ts, so that workflows never load the kit.
export { ${Actions} } from './actions';
export type * from './types';
`,
};

for (const [file, content] of Object.entries(rooms)) {
  mkdirSync(dirname(join(folder, file)), { recursive: true });
  writeFileSync(join(folder, file), content);
}
spawnSync(process.execPath, ['node_modules/oxfmt/bin/oxfmt', folder]);

console.log(`${folder} is ready. Next:
  app/store/featuresReducer.ts   give its slice a key
  app/store/featuresSaga.ts      start its watcher
  app/navigation/routes.ts       join its screens
  docs/pattern-feature.md        shows what belongs into each room`);
