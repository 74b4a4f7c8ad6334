/** Each folder may import only the ones before it. docs/architecture.md says what each is for. */
const LAYERS = [
  'catalogues',
  'rules',
  'platform',
  'core',
  'ui',
  'marketplace',
  'pass',
  'client',
  'booking',
  'therapist/profile',
  'therapist/bookings',
  'messaging',
  'therapist/home',
  'community',
  'globe',
  'search',
  'landing',
  'admin',
  'shell',
  'routes',
];

const DEVICE_LIBRARIES = [
  '@react-native-async-storage/[^/]+',
  '@react-native-google-signin/[^/]+',
  '@maplibre/[^/]+',
  'expo-(apple-authentication|application|audio|calendar|clipboard|crypto|device|document-picker|file-system)',
  'expo-(haptics|image-picker|intent-launcher|local-authentication|localization|location|notifications)',
  'expo-(screen-orientation|secure-store|store-review|task-manager|web-browser)',
];

const TEST = '\\.test\\.tsx?$';
const REACT_OR_EXPO = 'node_modules/(react|react-dom|@?react-native[^/]*|@?expo[^/]*)/';

const forbid = (name, from, to) => ({ name, severity: 'error', from, to });

module.exports = {
  forbidden: [
    forbid('no-cycles', {}, { circular: true }),
    ...LAYERS.slice(0, -1).map((layer, index) =>
      forbid(
        `layer-${layer}`,
        { path: `^src/${layer}/`, pathNot: TEST },
        { path: `^src/(${LAYERS.slice(index + 1).join('|')})/` },
      ),
    ),
    forbid('rules-are-pure', { path: '^src/rules/' }, { path: REACT_OR_EXPO }),
    forbid('server-runs-on-node', { path: '^server/' }, { path: REACT_OR_EXPO, reachable: true }),
    forbid(
      'devices-through-platform',
      { path: '^src/', pathNot: ['^src/platform/', TEST] },
      { path: `node_modules/(${DEVICE_LIBRARIES.join('|')})/` },
    ),
    forbid(
      'components-do-not-query',
      { path: '^src/.+\\.tsx$', pathNot: ['^src/core/', TEST] },
      { path: '^src/core/backend/(supabase|apiFetch|postJson)\\.ts$', dependencyTypesNot: ['type-only'] },
    ),
    forbid('app-does-not-know-the-server', { path: '^src/', pathNot: TEST }, { path: '^(server|test|e2e)/' }),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    tsConfig: { fileName: 'tsconfig.json' },
    tsPreCompilationDeps: true,
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['react-native', 'import', 'require', 'default'],
    },
  },
};
