import { buildApp } from './buildApp.mjs'

/** The web app with what the journeys need: the gallery, the preview of devices and the debug tools. */
export const buildJourneysApp = () =>
  buildApp('web', 'dist/journeys', {
    EXPO_PUBLIC_DEVELOPER_TOOLS: '1',
    EXPO_PUBLIC_DEBUG_TOKENS: 'journey:full',
  })

/** The app for "ios" or "android", for the journeys in `e2e/phone/`. */
export const buildJourneysPhoneApp = platform =>
  buildApp(platform, `dist/${platform}`, {}, { isReadable: true })
