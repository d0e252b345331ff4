/*
 * Puts together the lint rules of the whole repository, from general TypeScript rules to narrower
 * ones for the app, its templates, its tests and the scripts. Two parts are built here: import
 * rules derived from the order of the folders, and a rule of its own that finds streams nobody
 * subscribes to. ESLint merges the blocks that match a file, and where two set the same rule, the
 * later block wins, so exceptions have to stand below what they relax.
 */
import angular from 'angular-eslint';
import tseslint from 'typescript-eslint';
import eslint from '@eslint/js';

/** Imports point from a later folder to an earlier one, never back. */
const folders = [
  'core',
  'ui',
  'services',
  'state/base',
  'state/context',
  'state/catalogue',
  'state/cart',
  'state/delivery',
  'state/purchase',
  'state/orders',
  'state/lists',
  'widgets',
  'pages',
  'app',
];

const folderRules = folders.map((folder, i) => ({
  files: [`src/${folder}/**/*.ts`],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          ...folders.slice(i + 1).map((later) => ({
            group: [`@${later}/**`],
            message: `${folder}/ comes before ${later}/: announce (an action, a stream, a token) and let the later folder listen.`,
          })),
          {
            regex: folder.startsWith('state/')
              ? '^(\\.\\./){2}(?!testing/)\\w'
              : '^(\\.\\./)+(core|ui|services|state|widgets|pages|app)/',
            message: 'Reach other folders by their alias (@core/…, @state/cart/…).',
          },
        ],
      },
    ],
  },
}));

/** Neither the compiler nor a page tells of a request that is never sent. */
const subscribed = {
  // The selector matches a call that is a statement by itself, whose result is therefore dropped.
  // A result that is returned, assigned or passed on is left alone.
  create: (context) => ({
    'ExpressionStatement > CallExpression'(call) {
      // Needs the type services of the parser, so the rule can be switched on only in a block that
      // sets a project.
      const result = context.sourceCode.parserServices.getTypeAtLocation(call);
      // Recognises a stream by its members, not by its class: both must be there. A statement such
      // as save().subscribe() passes, because a Subscription has neither.
      if (!result.getProperty('subscribe') || !result.getProperty('pipe')) return;
      context.report({ node: call, message: 'Nothing happens until somebody subscribes to it.' });
    },
  }),
};

export default tseslint.config(
  { ignores: ['dist', 'dist-dev', 'node_modules', '.angular', 'coverage', 'android', 'ios'] },
  {
    files: ['**/*.ts'],
    extends: [
      eslint.configs.recommended,
      ...tseslint.configs.strict,
      ...tseslint.configs.stylistic,
    ],
    rules: {
      '@typescript-eslint/no-extraneous-class': 'off',
      '@typescript-eslint/no-invalid-void-type': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': 'error',
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      '@angular-eslint/directive-selector': [
        'error',
        { type: 'attribute', prefix: 'orv', style: 'camelCase' },
      ],
      '@angular-eslint/component-selector': [
        'error',
        { type: ['element', 'attribute'], prefix: 'orv', style: 'kebab-case' },
      ],
    },
  },
  {
    // These rules need the types, which take as long as all others together.
    files: ['src/**/*.ts', 'e2e/**/*.ts'],
    ignores: ['src/**/*.spec.ts', 'src/testing/**'],
    languageOptions: {
      parserOptions: {
        project: ['./tsconfig.app.json', './tsconfig.node.json'],
        tsconfigRootDir: import.meta.dirname,
      },
    },
    plugins: { shop: { rules: { subscribed } } },
    rules: {
      'shop/subscribed': 'error',
      '@typescript-eslint/no-floating-promises': 'error',
      // Nobody waits for a listener: it may well be asynchronous.
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: false }],
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
  {
    files: ['src/**/*.ts'],
    ignores: ['**/*.spec.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: '@angular/common',
              importNames: [
                'CommonModule',
                'CurrencyPipe',
                'DatePipe',
                'DecimalPipe',
                'PercentPipe',
              ],
              message:
                'The first screen would load it too, whoever uses it: core/format has pipes and functions.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**/*.spec.ts'],
    rules: {
      'no-restricted-properties': [
        'error',
        { object: 'vi', property: 'waitFor', message: 'It gives up too early: use eventually().' },
        { object: 'vi', property: 'useRealTimers', message: 'The end of each test does it.' },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ExpressionStatement > CallExpression[callee.name=eventually]',
          message: 'Await it: the test would be over, and green, before it looks.',
        },
      ],
    },
  },
  {
    files: ['e2e/**/*.ts'],
    rules: {
      // Fixtures say with a pattern what they use, also if that is nothing.
      'no-empty-pattern': ['error', { allowObjectPatternsAsParameters: true }],
      // What is missing fails the test there and then.
      '@typescript-eslint/no-non-null-assertion': 'off',
    },
  },
  { files: ['store-server/**/*.ts', 'scripts/**'], rules: { 'no-console': 'off' } },
  ...folderRules,
);
