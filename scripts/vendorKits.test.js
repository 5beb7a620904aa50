const { execFileSync } = require('node:child_process')

const KIT = '@react-native-google-signin/google-signin'

function listLinked(platform, settings) {
  const args = ['react-native-config', '--json', '--platform', platform]
  const env = { ...process.env, ...settings }
  const answer = execFileSync('node_modules/.bin/expo-modules-autolinking', args, { env, encoding: 'utf8' })
  return Object.keys(JSON.parse(answer).dependencies)
}

test.each(['ios', 'android'])('an app for %s holds the kit of a service only with its key', platform => {
  const linked = listLinked(platform, { EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID: '' })
  expect(linked).toContain('react-native-svg')
  expect(linked).not.toContain(KIT)
  expect(listLinked(platform, { EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID: 'a key' })).toContain(KIT)
})
