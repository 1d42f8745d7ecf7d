import js from '@eslint/js'
import prettier from 'eslint-config-prettier'
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

export default ts.config(
  { ignores: ['dist', 'node_modules'] },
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
      // Ids are named as the backend names them.
      'vue/prop-name-casing': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
    },
  },
  prettier,
)
