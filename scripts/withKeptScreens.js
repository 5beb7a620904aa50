const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins')

/** A connected keyboard changes the first, and the size of texts in the system's settings the second. */
const CHANGES = ['navigation', 'fontScale']

/** Without these names, Android builds all screens anew after such a change, and what the user was writing is lost. */
module.exports = config =>
  withAndroidManifest(config, result => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(result.modResults)
    const known = activity['android:configChanges']?.split('|') ?? []
    activity['android:configChanges'] = [...new Set([...known, ...CHANGES])].join('|')
    return result
  })
