/** A browser runs animations on the page's own thread: it needs no copies of their code as texts. */
const browserWorklets = ['react-native-worklets/plugin', { omitNativeOnlyData: true }]

module.exports = api => {
  const isWeb = api.caller(caller => caller?.platform === 'web')
  return {
    presets: [['babel-preset-expo', { web: { reanimated: false, worklets: false } }]],
    plugins: isWeb ? [browserWorklets] : [],
  }
}
