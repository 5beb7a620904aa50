/** A browser runs animations on the page's own thread: it needs no copies of their code as texts. */
const browserWorklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }]
/** The test runner has neither `import()` nor `import.meta`; the bundler needs both as they stand. */
const testRunnerOnly = [
  '@babel/plugin-transform-dynamic-import',
  require.resolve('./packages/service/src/Testing/importMeta.cjs'),
]

module.exports = api => {
  const isWeb = api.caller(caller => caller?.platform === 'web')
  const isTest = api.env('test')
  return {
    presets: [['babel-preset-expo', { web: { reanimated: false, worklets: false } }]],
    plugins: [...(isWeb ? [browserWorklets] : []), ...(isTest ? testRunnerOnly : [])],
  }
}
