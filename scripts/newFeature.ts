// Makes the rooms of a new feature, or of a new subject inside one: npx tsx scripts/newFeature.ts device/spare-parts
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
const type = `FEATURES/${path.toUpperCase().replace(/-/g, '_')}/FETCH`;

const rooms: Record<string, string> = {
  'types.ts': `/** As the cloud sends it. */
export interface ${Name}Record {
  id: number;
}
`,
  'actions.ts': `import { action, operation } from '@/core/sagas/operation';
import type { ${Name}Record } from './types';

export const fetch${Name} = operation({
  request: action('${type}', (slug: string) => ({ slug })),
  success: action('${type}/SUCCESS', (payload: readonly ${Name}Record[]) => ({ payload })),
  failure: action('${type}/FAILURE', (error: string) => ({ error })),
  reset: action('${type}/RESET'),
});
`,
  'reducer.ts': `import { type FetchStatus, reducerOf } from '@/core/reducer';
import { fetch${Name} } from './actions';
import type { ${Name}Record } from './types';

interface ${Name}State {
  status: FetchStatus;
  list: readonly ${Name}Record[];
}

const initial: ${Name}State = { status: 'INIT', list: [] };

export const ${name} = reducerOf(initial, on => {
  on(fetch${Name}.request, state => ({ ...state, status: 'PROGRESS' }));
  on(fetch${Name}.success, (_, { payload }) => ({ status: 'SUCCESS', list: payload }));
  on(fetch${Name}.failure, state => ({ ...state, status: 'ERROR' }));
  on(fetch${Name}.reset, () => initial);
});
`,
  'selectors.ts': `// Selectors of this feature's state: (state: RootState) => ..., with RootState from @/core/store.
export {};
`,
  [`sagas/fetch${Name}.ts`]: `import { call, put } from 'typed-redux-saga';
import { httpGet, serverMessage } from '@/core/http';
import { fetch${Name} } from '../actions';
import type { ${Name}Record } from '../types';

const get${Name} = (slug: string) => httpGet<${Name}Record[]>(\`orgs/\${slug}/${words.join('_')}\`);

export function* load${Name}({ slug }: ReturnType<typeof fetch${Name}.request>) {
  yield* put(fetch${Name}.success(yield* call(get${Name}, slug)));
}

export function* load${Name}Failed(error: unknown) {
  yield* put(fetch${Name}.failure(serverMessage(error)));
}
`,
  'sagas/watcher.ts': `import { takeLatest } from 'typed-redux-saga';
import { safeSaga } from '@/core/http';
import { fetch${Name} } from '../actions';
import { load${Name}, load${Name}Failed } from './fetch${Name}';

export function* watch${Name}Saga() {
  const { request, reset } = fetch${Name};
  const options = { progressId: request.type, showAPIErrorToast: true, outdatedBy: [reset.type], onError: load${Name}Failed };
  yield* takeLatest(request.type, safeSaga(load${Name}, options));
}
`,
  'store.ts': `// What the store root takes from here: update functions and watchers.
export { ${name} } from './reducer';
export { watch${Name}Saga } from './sagas/watcher';
`,
  'public.ts': `// What other features and the app may use. Components belong into views.ts, so that workflows never load the kit.
export { fetch${Name} } from './actions';
export type * from './types';
`,
};

for (const [file, content] of Object.entries(rooms)) {
  mkdirSync(dirname(join(folder, file)), { recursive: true });
  writeFileSync(join(folder, file), content);
}
for (const room of ['screens', 'components']) mkdirSync(join(folder, room));

console.log(`${folder} is ready. Next:
  app/store/featuresReducer.ts   give its slice a key
  app/store/featuresSaga.ts      start its watcher
  docs/pattern-feature.md        shows what belongs into each room`);
