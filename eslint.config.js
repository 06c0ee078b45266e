import js from '@eslint/js'
import ts from 'typescript-eslint'
import vue from 'eslint-plugin-vue'
import app from './scripts/lint.js'

const hiddenNames = {
  selector:
    "CallExpression[callee.object.name='Object'][callee.property.name='assign'][arguments.0.type='ThisExpression']",
  message: 'This hides misspelt names from the type check: use this.setData().',
}
const lostAnswer = {
  selector: 'AwaitExpression',
  message:
    'After an await nobody knows whose answer it is, and who has gone on is moved: use callbacks, and asAnswer of flow/pages for what goes on later.',
}

export default ts.config(
  { ignores: ['*.timestamp-*', 'dist/**', 'src/static/**', 'test-results/**', 'tests/zz-*'] },
  js.configs.recommended,
  ...ts.configs.recommended,
  ...vue.configs['flat/essential'],
  { files: ['**/*.vue'], languageOptions: { parserOptions: { parser: ts.parser } } },
  {
    files: ['**/*.cjs'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  {
    rules: {
      'no-undef': 'off',
      // Test fixtures must take their arguments apart, even when they need none.
      'no-empty-pattern': ['error', { allowObjectPatternsAsParameters: true }],
      'vue/multi-word-component-names': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['src/**'],
    plugins: { app },
    rules: {
      'app/own-page': 'error',
      'no-restricted-syntax': ['error', hiddenNames],
    },
  },
  {
    files: ['src/**/*.vue'],
    rules: { 'no-restricted-syntax': ['error', hiddenNames, lostAnswer] },
  },
  {
    // Phones draw these above all of the page.
    files: ['src/**/*.vue'],
    ignores: ['src/components/app-film/**', 'src/components/app-map/**'],
    rules: {
      'vue/no-restricted-syntax': [
        'error',
        {
          selector: 'VElement[name=/^(video|map|cover-view|cover-image)$/]',
          message: 'Use app-film or app-map.',
        },
      ],
    },
  },
  {
    // What pages reckon runs anywhere: without the platform and without the screen.
    files: ['src/rules/**', 'src/**/rules.ts', 'src/**/rules/**'],
    ignores: ['**/*.test.ts'],
    rules: {
      'no-restricted-globals': ['error', 'uni', 'plus'],
      'no-restricted-imports': ['error', { patterns: ['vue', '@dcloudio/*', '@/device*', '@/flow/request', '*.vue'] }],
    },
  },
)
