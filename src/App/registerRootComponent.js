// Imported by its path, since the package's index would add a layer for native modules to the browser's first load.
exports.registerRootComponent = require('expo/src/launch/registerRootComponent').default
