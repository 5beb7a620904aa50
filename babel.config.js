/** A browser runs animations on the page's own thread: it needs no copies of their code as texts. */
const browserWorklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }]
/** The test runner has no `import()` of its own; the bundler needs it as it stands, to part the bundle. */
const dynamicImport = '@babel/plugin-transform-dynamic-import'

module.exports = api => {
  const isWeb = api.caller(caller => caller?.platform === 'web')
  const isTest = api.env('test')
  return {
    presets: [['babel-preset-expo', { web: { reanimated: false, worklets: false } }]],
    plugins: [...(isWeb ? [browserWorklets] : []), ...(isTest ? [dynamicImport] : [])],
  }
}
