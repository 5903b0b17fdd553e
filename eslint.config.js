/**
 * Builds lint rules that let imports run one way, from features to base to core. The folders under
 * src are read when the configuration loads, and those outside a fixed list get a block of their
 * own. `from` turns folder names into a pattern for relative imports, and `restrict` joins such
 * patterns and package names into one rule. When several blocks set the same rule for a file, the
 * last one replaces the others whole, so each block states its full set of limits and the order of
 * the blocks matters.
 */
const { readdirSync } = require('node:fs');
const expo = require('eslint-config-expo/flat');

/** Everything that does nothing in a browser has a working face in src/core/ui; the raw one is for core only. */
const rawPlatform = {
  name: 'react-native',
  importNames: [
    'Alert',
    'FlatList',
    'RefreshControl',
    'BackHandler',
    'ToastAndroid',
    'ActionSheetIOS',
    'InputAccessoryView',
    'Modal',
    'Platform',
    'Text',
    'TextInput',
  ],
  allowTypeImports: true,
  message: 'Use the face in src/core/ui (or a pair of files, thing.tsx and thing.web.tsx).',
};
const momentOnly = { name: 'moment', message: 'Dates are read and written in src/core/datetime.' };
/**
 * The block for src/core/datetime passes an empty list instead of this one, which is how its files
 * may import both packages.
 */
const moment = [momentOnly, { ...momentOnly, name: 'moment-timezone' }];

/** Every other folder is a feature, the next one too. */
const notFeatures = ['core', 'base', 'assets', 'testing'];
/**
 * `src` is resolved against the working directory, so lint has to start in the project's root.
 */
const features = readdirSync('src', { withFileTypes: true })
  .filter((entry) => entry.isDirectory() && !notFeatures.includes(entry.name))
  .map((entry) => entry.name);
/**
 * `from(['base', 'assets'], …)` matches `../../base/chain` and `../src/assets`, but not
 * `../baseline` (a slash or the end must follow the name) nor `./base` (at least one step up is
 * needed).
 */
const from = (folders, message) => ({ regex: `^(\\.\\./)+(src/)?(${folders.join('|')})(/|$)`, message });
const testsOnly = from(
  ['services', 'e2e', 'testing'],
  'The app knows neither its tests nor the services they run with.',
);
/**
 * Puts the ban on tests and services in here, since a block's options don't add to those of an
 * earlier block.
 */
const restrict = (paths, ...patterns) => ({
  '@typescript-eslint/no-restricted-imports': ['error', { paths, patterns: [testsOnly, ...patterns] }],
});
/**
 * Takes in both a bare blank and `{' '}`. The pattern allows spaces only, so a line break with its
 * indentation doesn't match.
 */
const blank = ':matches(JSXText[value=/^ +$/], JSXExpressionContainer:has(> Literal[value=/^ +$/]))';
/**
 * The parent is judged by its name alone: `Text` and `HelpText` may hold a blank, `View` may not.
 */
const blankInView = {
  selector: `JSXElement[openingElement.name.name!=/Text$/] > ${blank}`,
  message: 'On a phone a blank outside a <Text> ends the app.',
};
const oneFetch = { name: 'fetch', message: 'Requests leave the app through `send` in src/core/http.' };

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
      'no-restricted-syntax': ['error', blankInView],
    },
  },
  // Arrows point one way: feature -> base -> core. Features meet through routes and core.
  {
    files: ['src/core/**/*.{ts,tsx}'],
    rules: restrict(moment, from(['base', ...features], 'core knows neither the screens nor a feature.')),
  },
  {
    files: ['src/core/datetime/*.ts'],
    rules: restrict([], from(['base', ...features], 'core knows neither the screens nor a feature.')),
  },
  {
    files: ['src/base/**/*.{ts,tsx}'],
    rules: restrict([rawPlatform, ...moment], from(features, 'The shared chain knows no feature.')),
  },
  ...features.map((feature) => ({
    files: [`src/${feature}/**/*.{ts,tsx}`],
    rules: restrict([rawPlatform, ...moment], {
      regex: `^(\\.\\./)+(${features.filter((other) => other !== feature).join('|')})/(?!routes$)`,
      message: 'Features meet through routes and core, not by each other’s insides.',
    }),
  })),
  {
    files: ['src/**'],
    // Files on their way to and from the storage are read by their own address.
    ignores: ['src/core/http/send.ts', 'src/core/files/*.web.ts', 'src/testing/**'],
    rules: { 'no-restricted-globals': ['error', oneFetch] },
  },
  {
    files: ['**/*.test.ts', '**/*.test.tsx', 'src/testing/**/*.{ts,tsx}', 'e2e/**/*.ts', 'scripts/**/*.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': 'off',
      'no-restricted-globals': 'off',
      'import/first': 'off',
      'react-hooks/rules-of-hooks': 'off',
    },
  },
  {
    files: ['services/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [
            { regex: '^(\\.\\./)+src/', allowTypeImports: true, message: 'The services share the app’s types only.' },
          ],
        },
      ],
    },
  },
];
