const expo = require('eslint-config-expo/flat');

/** Everything that does nothing in a browser has a working face in src/core/ui; the raw one is for core only. */
const rawPlatform = {
  name: 'react-native',
  importNames: [
    'Alert',
    'RefreshControl',
    'BackHandler',
    'ToastAndroid',
    'ActionSheetIOS',
    'InputAccessoryView',
    'Platform',
  ],
  message: 'Use the face in src/core/ui (or a pair of files, thing.tsx and thing.web.tsx).',
};
const momentOnly = { name: 'moment', message: 'Dates are read and written in src/core/datetime.' };
const momentZones = { ...momentOnly, name: 'moment-timezone' };

const features = ['shell', 'caretracker', 'residents'];
const restrict = (paths, patterns = []) => ({ 'no-restricted-imports': ['error', { paths, patterns }] });
const from = (folders, message) => ({ regex: `^(\\.\\./)+(src/)?(${folders.join('|')})(/|$)`, message });

module.exports = [
  {
    ignores: [
      '**/*.json',
      'node_modules',
      'dist',
      'android',
      'ios',
      '.expo',
      '.cache',
      'coverage',
      'test-results',
      'playwright-report',
    ],
  },
  ...expo,
  {
    files: ['**/*.ts', '**/*.tsx'],
    languageOptions: { parserOptions: { projectService: false } },
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', caughtErrors: 'none' }],
      'import/no-cycle': ['error', { ignoreExternal: true }],
      'import/no-unresolved': 'off',
    },
  },
  // Arrows point one way: feature -> base -> core. Features meet through routes and core.
  {
    files: ['src/core/**'],
    rules: restrict([], [from(['base', ...features], 'core knows neither the screens nor a feature.')]),
  },
  {
    files: ['src/base/**'],
    rules: restrict([rawPlatform, momentOnly, momentZones], [from(features, 'The shared chain knows no feature.')]),
  },
  ...features.map((feature) => ({
    files: [`src/${feature}/**`],
    rules: restrict(
      [rawPlatform, momentOnly, momentZones],
      [
        {
          regex: `^(\\.\\./)+(${features.filter((other) => other !== feature).join('|')})/(?!routes$)`,
          message: 'Features meet through routes and core, not by each other’s insides.',
        },
      ],
    ),
  })),
  {
    files: ['**/*.test.ts', '**/*.test.tsx', 'src/testing/**', 'e2e/**', 'services/**', 'scripts/**'],
    rules: { 'no-restricted-imports': 'off', 'import/first': 'off', 'react-hooks/rules-of-hooks': 'off' },
  },
];
