const { leftOutKits } = require('./scripts/vendorKits')

const notLinked = { platforms: { ios: null, android: null } }

module.exports = {
  dependencies: {
    ...Object.fromEntries(leftOutKits.map(name => [name, notLinked])),
    // iPhones read text without it.
    '@react-native-ml-kit/text-recognition': { platforms: { ios: null } },
  },
}
