const { withPodfile, withSettingsGradle } = require('expo/config-plugins')
const { leftOutKits } = require('./vendorKits')

const names = leftOutKits.map(name => `'${name}'`).join(', ')

function replace(file, text, replacement) {
  if (!file.contents.includes(text)) throw new Error(`Kits can't be left out: ${file.path} has no "${text}"`)
  file.contents = file.contents.replace(text, replacement)
}

/** Some kits are also linked as modules of Expo, which doesn't read `react-native.config.js` for them. */
module.exports = config => {
  if (leftOutKits.length === 0) return config
  const withoutPods = withPodfile(config, result => {
    replace(result.modResults, 'use_expo_modules!', `use_expo_modules!(exclude: [${names}])`)
    return result
  })
  return withSettingsGradle(withoutPods, result => {
    const link = 'expoAutolinking.useExpoModules()'
    replace(result.modResults, link, `expoAutolinking.exclude = [${names}]\n${link}`)
    return result
  })
}
