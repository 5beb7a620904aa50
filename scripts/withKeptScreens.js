const { AndroidConfig, withAndroidManifest, withMainActivity } = require('expo/config-plugins')

/** A connected keyboard changes the first, and the size of texts in the system's settings the second. */
const CHANGES = ['navigation', 'fontScale']

/** Without these names, Android builds all screens anew after such a change, and what the user was writing is lost. */
const withKeptChanges = config =>
  withAndroidManifest(config, result => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(result.modResults)
    const known = activity['android:configChanges']?.split('|') ?? []
    activity['android:configChanges'] = [...new Set([...known, ...CHANGES])].join('|')
    return result
  })

/** Expo's template puts the app into the background only where it believes that newer versions do so themselves. */
const OLD_VERSIONS = 'Build.VERSION.SDK_INT <= Build.VERSION_CODES.R'

/**
 * The last press on the back button puts the app into the background. If a link or a reminder has started it, Android
 * would end its screens but not the app, and `expo-speech` would stay silent after that.
 */
const withKeptLastScreen = config =>
  withMainActivity(config, result => {
    const { contents } = result.modResults
    if (!contents.includes(OLD_VERSIONS)) throw new Error(`The main activity has no "${OLD_VERSIONS}"`)
    result.modResults.contents = contents.replace(OLD_VERSIONS, 'isTaskRoot')
    return result
  })

module.exports = config => withKeptLastScreen(withKeptChanges(config))
