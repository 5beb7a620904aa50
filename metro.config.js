const { getDefaultConfig } = require('expo/metro-config')
const { withSplitSharedCode } = require('./scripts/metro/splitSharedCode')

const config = getDefaultConfig(__dirname)
config.resolver.assetExts.push('wasm', 'lottie')
// Settings are written into the code, so that a file which was built with others cannot be used again.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')),
)

module.exports = withSplitSharedCode(config)
