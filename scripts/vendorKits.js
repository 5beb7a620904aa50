/**
 * Kits of outside services, each with the setting of the build that it needs. Without that setting, the kit is neither
 * linked into the apps of phones nor part of any bundle. The code that uses a kit is behind an interface in
 * `Platform/`, asks `Config` for the setting, and only then loads the kit by `import()`.
 */
const VENDOR_KITS = {
  '@datadog/browser-rum': 'EXPO_PUBLIC_DATADOG_CLIENT_TOKEN',
  '@datadog/mobile-react-native': 'EXPO_PUBLIC_DATADOG_CLIENT_TOKEN',
  '@react-native-google-signin/google-signin': 'EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID',
  '@sentry/browser': 'EXPO_PUBLIC_SENTRY_DSN',
  '@sentry/react-native': 'EXPO_PUBLIC_SENTRY_DSN',
}

const leftOutKits = Object.keys(VENDOR_KITS).filter(name => !process.env[VENDOR_KITS[name]])

module.exports = { leftOutKits }
