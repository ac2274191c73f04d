/**
 * Sets the lint rules for the whole project and, above all, which folders may import from which.
 * `closedTo` builds a block that forbids a folder the app's routes and the areas it is given,
 * whether they are reached by '@/' or by '../'. For `core`, '@/workshop/x' and '../../workshop/x'
 * are refused, while '@/workshops' isn't, since the name must end there. `closedToFloors` adds the
 * limits inside `corvane`, and the exported list joins these blocks with the general rules.
 */
const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

const { twins } = require('./scripts/lint-rules');

/** Imports run one way: app, then the areas, then core. Areas meet through routes. */
const closedTo = (folder, areas, { paths = [], patterns = [] } = {}) => ({
  files: [`src/${folder}/**/*.{ts,tsx}`],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        paths,
        patterns: [
          {
            regex: `^(@/|(\\.\\./)+)(${['app', ...areas].join('|')})(/|$)`,
            message: `src/${folder} does not know this part of the app: go through a route, or move what both need to src/core.`,
          },
          ...patterns,
        ],
      },
    ],
  },
});

/** The firm's half has floors. Each imports from those below; the wings open each other by route. */
const FLOORS = ['kit', 'live', 'records'];
/**
 * Wings are equals that may not import one another. A new folder of `corvane` has to be entered
 * here or in `FLOORS`, because the blocks that guard the area are made from these two lists and
 * 'shell'.
 */
const WINGS = ['home', 'conversations', 'customers', 'money', 'people', 'production'];
/**
 * Builds the block for one folder of `corvane`, where `floors` names the sibling folders that it
 * may not import. Given 'live' and a list that starts with 'records', it refuses
 * '@/corvane/records/x' but lets '@/corvane/kit/x' through. From '@/core/' only the listed names
 * are refused; the rest stays open. An empty list adds no pattern for siblings.
 */
const closedToFloors = (folder, floors) =>
  closedTo(`corvane/${folder}`, ['community', 'workshop'], {
    paths: [
      {
        name: 'expo-router',
        message: 'Use @/corvane/kit/navigation/router: it knows "/business".',
      },
    ],
    patterns: [
      {
        regex: '^@/core/',
        importNames: [
          'queryClient',
          'useAuth',
          'personAvatarUrl',
          'Button',
          'Card',
          'IconButton',
          'SwitchRow',
        ],
        message: 'This one is for the members. The business area has its own, of the same name.',
      },
      ...(floors.length
        ? [
            {
              regex: `^@/corvane/(${floors.join('|')})/`,
              message: `corvane/${folder} lies below it or beside it: go through a route, or move what both need down.`,
            },
          ]
        : []),
    ],
  });
/**
 * The order of `FLOORS` decides the direction: `slice(i + 1)` closes a floor to those after it. So
 * 'kit' may not import 'live' or 'records', while 'records' may import both. A wing such as
 * 'money' is closed to the other five and to 'shell', but open to the three floors. 'shell' has no
 * closed siblings, so it can bring everything together.
 */
const corvaneFloors = [
  ...FLOORS.map((floor, i) => closedToFloors(floor, [...FLOORS.slice(i + 1), ...WINGS, 'shell'])),
  ...WINGS.map((wing) =>
    closedToFloors(wing, [...WINGS.filter((other) => other !== wing), 'shell']),
  ),
  closedToFloors('shell', []),
];

// Order matters: when two blocks set the same rule for a file, the later one replaces the options
// of the earlier one and they aren't merged. That is why the exception for `kit/navigation`, which
// may import 'expo-router' itself, comes last. For the same reason, a second `closedTo` for a
// folder would cancel the first, and another 'no-restricted-syntax' for `src` would drop the
// selectors listed here.
module.exports = defineConfig([
  expo,
  { ignores: ['dist/**', 'android/**', '.expo/**', 'assets/**'] },
  {
    settings: { 'import/ignore': ['node_modules'] },
    rules: {
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': ['error', { allow: ['warn', 'error'] }],
      'import/no-named-as-default-member': 'off',
      'object-shorthand': ['error', 'properties'],
      'no-useless-rename': 'error',
      'import/no-duplicates': 'error',
      'import/no-cycle': 'error',
      'import/order': [
        'error',
        {
          groups: [['builtin', 'external'], 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [{ pattern: '@/**', group: 'internal' }],
          pathGroupsExcludedImportTypes: [],
          'newlines-between': 'always',
          alphabetize: { order: 'asc', caseInsensitive: true },
        },
      ],
      // These are written when the app is built.
      'import/no-unresolved': ['error', { ignore: ['^@/assets/pages/'] }],
      'react-hooks/exhaustive-deps': 'error',
      // The compiler skips what it can't read, and the component is drawn more often than it should.
      'react-hooks/todo': 'error',
    },
  },
  {
    files: ['**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { args: 'none', ignoreRestSiblings: true }],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: [
      'src/**/*.test.{ts,tsx}',
      'src/core/format/formatters.ts',
      'src/core/device/keyboard.ts',
    ],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ImportDeclaration[source.value="react-native-keyboard-controller"]',
          message: 'Use @/core/device/keyboard: the browser does without this library.',
        },
        {
          selector: 'JSXOpeningElement[name.name="Text"] > JSXAttribute[name.name="aria-live"]',
          message: 'A Text ignores it on Android: use accessibilityLiveRegion.',
        },
        {
          selector:
            'JSXOpeningElement[name.name="TextInput"] > JSXAttribute[name.name="autoFocus"]',
          message: 'In a sheet it brings no keyboard on Android: use @/core/ui/use-auto-focus.',
        },
        {
          selector:
            'ObjectExpression:has(> Property[key.name="maximumFractionDigits"]):not(:has(> Property[key.name="minimumFractionDigits"]))',
          message:
            'The phone refuses fewer decimals than a currency has, unless it is told the least.',
        },
        {
          selector: 'ImportSpecifier[imported.name="Modal"]',
          message: 'Use Layer of @/core/ui/layer: the one that opens last lies on top.',
        },
        {
          selector: 'ImportSpecifier[imported.name="FlashList"]',
          message: 'Use RecycledList of @/core/ui/recycled-list, which can be searched.',
        },
        {
          selector: 'ImportSpecifier[imported.name="useLocalSearchParams"]',
          message:
            'It decodes twice: use useRouteId or useRouteTexts of @/core/navigation/route-params.',
        },
        {
          selector: 'ImportSpecifier[imported.name="PermissionsAndroid"]',
          message: "Ask through Expo's modules: they wait for each other's answers.",
        },
        {
          selector:
            'MemberExpression[property.name=/^toLocale(Date|Time)?String$/], MemberExpression[object.name="Intl"][property.name=/Format$/]',
          message:
            'This makes a formatter each time, which is slow on the phone: use formatDateAs or formatNumberAs of @/core/format/formatters.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.web.{ts,tsx}'],
    plugins: { app: { rules: { twins } } },
    rules: { 'app/twins': 'error' },
  },
  {
    files: ['server/**', 'e2e/**', 'scripts/**'],
    rules: { 'no-console': 'off', 'react-hooks/rules-of-hooks': 'off', 'no-empty-pattern': 'off' },
  },
  closedTo('core', ['community', 'workshop', 'corvane']),
  closedTo('community', ['workshop', 'corvane']),
  closedTo('workshop', ['community', 'corvane']),
  ...corvaneFloors,
  {
    files: ['src/corvane/kit/navigation/**'],
    rules: { 'no-restricted-imports': 'off' },
  },
]);
