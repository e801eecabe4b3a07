const { existsSync, readdirSync } = require('node:fs');

// Imports point one way: app -> features -> framework -> components -> core.
const below = (name, from, to) => ({
  name,
  severity: 'error',
  from: { path: from },
  to: { path: to, dependencyTypesNot: ['type-only'] },
});

// The features from the ground up: each knows only those on lower floors.
const floors = [
  ['organisation', 'diagnosis', 'device/assets', 'device/records'],
  ['auth', 'org-settings', 'device/asset-status', 'device/device-settings', 'device/photos'],
  ['activity-logs', 'workflow/va', 'device/device-data', 'device/field-capture', 'device/groups'],
  ['device/add-device', 'device/device-details', 'device/live'],
  ['alarms', 'gen-ai-bot'],
  ['dashboard', 'device/powertrain'],
  ['device/asset-list'],
];
const anyOf = features => `^features/(${features.join('|')})/`;
const anOrderAmongFeatures = floors.map((features, floor) => ({
  name: 'features-know-only-lower-ones',
  severity: 'error',
  from: { path: anyOf(features) },
  to: { path: anyOf(floors.slice(floor).flat()), pathNot: '^features/$1/' },
}));

// Builds try every ending of `x.ts` before any of `x.tsx`: a plain `x.ts` keeps phones from their `x.native.tsx`.
const hidesPhoneForm = ['app', 'components', 'core', 'features', 'framework', 'modules']
  .flatMap(folder => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(file => `${folder}/${file}`))
  .filter(file => /\.(native|android|ios)\.tsx$/.test(file))
  .map(file => file.replace(/\.\w+\.tsx$/, '.ts'))
  .filter(existsSync)
  .map(file => `^${file.replaceAll('.', '\\.')}$`);

module.exports = {
  forbidden: [
    ...(hidesPhoneForm.length > 0
      ? [{ name: 'phones-find-their-own-form', severity: 'error', from: {}, to: { path: hidesPhoneForm } }]
      : []),
    ...anOrderAmongFeatures,
    {
      name: 'each-feature-has-its-floor',
      severity: 'error',
      from: {},
      to: { path: '^features/', pathNot: anyOf(floors.flat()) },
    },
    {
      name: 'no-cycles',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    below('core-knows-nothing-above', '^core/', '^(components|framework|features|app)/'),
    below('components-know-only-core', '^components/', '^(framework|features|app)/'),
    below('chart-pages-know-only-rules-and-colours', '^chart-pages/', '^(framework|features|app)/'),
    {
      name: 'only-types-come-from-chart-pages',
      severity: 'error',
      from: { path: '^(app|components|core|framework|features)/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^chart-pages/', dependencyTypesNot: ['type-only'] },
    },
    below('framework-knows-no-feature', '^framework/', '^(features|app)/'),
    below('features-do-not-know-the-app', '^features/', '^app/'),
    {
      name: 'features-meet-at-their-public-doors',
      severity: 'error',
      from: { path: '^features/((?:device/|workflow/)?[^/]+)/' },
      to: {
        path: '^features/',
        pathNot: ['^features/$1/', '/(public|views|navigation|store)\\.tsx?$'],
        dependencyTypesNot: ['type-only'],
      },
    },
    {
      name: 'stores-are-mounted-by-stores',
      severity: 'error',
      from: {
        path: '^features/((?:device/|workflow/)?[^/]+)/',
        pathNot: ['/(store|slices|rootSaga)\\.ts$', '\\.test\\.tsx?$'],
      },
      to: { path: '^features/.*/store\\.ts$', pathNot: '^features/$1/' },
    },
    {
      // Workflows import these, and every slice and watcher is there before the first screen.
      name: 'public-doors-never-load-the-kit',
      severity: 'error',
      from: { path: '^features/.*/(public|store|actions|reducers?|selectors|slices|sagas?/[^/]+)\\.ts$' },
      to: { path: '^components/kit/', dependencyTypesNot: ['type-only'] },
    },
    {
      name: 'the-app-does-not-know-the-local-cloud',
      severity: 'error',
      from: { path: '^(app|core|components|framework|features)/', pathNot: '\\.test\\.tsx?$' },
      to: { path: '^(local-cloud|phone|e2e|scripts|bench)/' },
    },
  ],
  options: {
    tsConfig: { fileName: 'tsconfig.json' },
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '(^|/)(node_modules|dist|generated)/' },
    enhancedResolveOptions: {
      extensions: ['.ts', '.tsx', '.js', '.json'],
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'default'],
    },
    tsPreCompilationDeps: true,
  },
};
