const { getDefaultConfig } = require('expo/metro-config')
const { withSplitSharedCode } = require('./scripts/metro/splitSharedCode')

const config = getDefaultConfig(__dirname)
config.resolver.assetExts.push('wasm', 'lottie')
// Settings are written into the code, so that a file which was built with others cannot be used again.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
)

config.resolver.resolveRequest = (context, name, platform) => {
  // The navigator can do without it, and would bring all of react-native-web along for it.
  if (platform === 'web' && name.endsWith('/InteractionManager')) return { type: 'empty' }
  // Published in several forms, of which two would end up in the bundle.
  if (name.startsWith('@redux-saga/core')) {
    const unstable_conditionNames = ['module', ...context.unstable_conditionNames]
    return context.resolveRequest({ ...context, unstable_conditionNames }, name, platform)
  }
  return context.resolveRequest(context, name, platform)
}

module.exports = withSplitSharedCode(config)
