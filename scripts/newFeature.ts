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
  [`${name}.ts`]: `import { id, key, resultsOf } from '@/core/api/shape';
import { httpGet } from '@/core/api/verbs';
import { reasonOf } from '@/core/sagas/apiErrorToast';
import { question } from '@/core/sagas/cloud';
import { action } from '@/core/sagas/operation';

/** As the cloud sends it. */
export interface ${Name}Record {
  id: number;
}

export const ${Actions} = {
  ${fetch}: action('${prefix}', (slug: string) => ({ slug })),
  ${fetch}Success: action('${prefix}/SUCCESS', (list: readonly ${Name}Record[]) => ({ list })),
  ${fetch}Failure: action('${prefix}/FAILURE'),
  ${fetch}Reset: action('${prefix}/RESET'),
};

const ${name}Question = question({
  asks: ${Actions}.${fetch},
  answers: ${Actions}.${fetch}Success,
  fails: ${Actions}.${fetch}Failure,
  forgets: ${Actions}.${fetch}Reset,
  send: async ({ slug }) => resultsOf<${Name}Record>(await httpGet(\`orgs/\${slug}/${words.join('_')}\`), { id: key(id) }),
  spinner: () => ${Actions}.${fetch}.type,
  tells: reasonOf,
});

export const watch${Name}Saga = ${name}Question.watch;
export const ${name} = ${name}Question.slice({ list: [] as readonly ${Name}Record[] }, ({ list }) => ({ list }));
`,
  [`screens/${Name}Screen.tsx`]: `import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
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
export { ${name}, watch${Name}Saga } from './${name}';
`,
  'public.ts': `// What other features and the app may use. Components belong into views.ts, so that workflows never load the kit.
export { ${Actions}, type ${Name}Record } from './${name}';
`,
};

for (const [file, content] of Object.entries(rooms)) {
  mkdirSync(dirname(join(folder, file)), { recursive: true });
  writeFileSync(join(folder, file), content);
}
spawnSync(process.execPath, ['node_modules/oxfmt/bin/oxfmt', folder]);

const [slices, watchers] = path.startsWith('device/')
  ? ['devicesReducer.ts', 'deviceWatchers.ts']
  : ['featuresReducer.ts', 'featuresSaga.ts'];

console.log(`${folder} is ready. Next:
  ${'.dependency-cruiser.cjs'.padEnd(40)}put it on its floor: above all features that it uses
  ${`app/store/${slices}`.padEnd(40)}give its slice a key
  ${`app/store/${watchers}`.padEnd(40)}start its watcher
  ${'app/navigation/routes.ts'.padEnd(40)}join its list of screens, and give its stack a name
  ${'app/navigation/DrawerStackScreen.tsx'.padEnd(40)}mount its stack under that name
  ${'app/navigation/sidebar/SidebarMenu.tsx'.padEnd(40)}give it an entry, for those who may see it
  ${'docs/architecture.md'.padEnd(40)}draw it on the map of the floors
docs/pattern-feature.md shows what belongs into each room. Of these steps "npm run check" names a missing floor and
a missing list of screens; it can't know the others.`);
