/**
 * How the app loads the files of its code that come later. Expo's own starts a module before all of its files have
 * arrived when it is asked for twice, and it then fails for good. So this is the bundler's, with what Expo adds to it
 * for the worker in which the browser keeps the offline cards.
 */
const asyncRequire = require('metro-runtime/modules/asyncRequire')

asyncRequire.unstable_resolve = (moduleId, paths) => paths[moduleId]
asyncRequire.unstable_createWorker = globalThis.Worker

module.exports = asyncRequire
