import js from '@eslint/js'
import prettier from 'eslint-config-prettier'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

/** The floors of the app, from the top: each may use what is below it, never what is above. */
const floors = ['routes', 'features', 'components', 'hooks', 'app', 'request', 'phone', 'runtime']
/** Composables and the controls that use them stand on one floor. */
const sameFloor = { hooks: ['components'] }

const floorRules = floors.slice(1).map((floor, i) => ({
  files: [`src/${floor}/**`],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: floors
          .slice(0, i + 1)
          .filter((above) => !sameFloor[floor]?.includes(above))
          .map((above) => ({
            group: [`@/${above}/*`, `**/../${above}/*`],
            message: `${floor} stands below ${above}`,
          })),
      },
    ],
  },
}))

export default ts.config(
  { ignores: ['dist', '.cache', 'node_modules', 'android', 'ios'] },
  js.configs.recommended,
  ts.configs.recommended,
  vue.configs['flat/recommended'],
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: ts.parser } } },
  {
    rules: {
      // The type checker knows the globals better.
      'no-undef': 'off',
      // A page is named by its route.
      'vue/multi-word-component-names': 'off',
      'vue/require-default-prop': 'off',
      // A component's styles reach only itself; what is shared on purpose stands in a style sheet.
      'vue/enforce-style-attribute': ['error', { allow: ['scoped'] }],
      // Ids are named as the backend names them.
      'vue/prop-name-casing': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'vue/no-restricted-syntax': [
        'error',
        {
          selector: "VElement[rawName='van-popup']",
          message: 'The back key closes a PopupLayer, not the page below it',
        },
      ],
    },
  },
  ...floorRules,
  prettier,
)
