// From its own file: the package's index brings a layer for native modules into the browser's first load.
exports.registerRootComponent = require('expo/src/launch/registerRootComponent').default
