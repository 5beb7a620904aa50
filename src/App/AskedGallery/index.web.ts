import { lazy } from 'react'

// The condition is written out, so that the bundler removes the gallery from released builds.
const Gallery =
  __DEV__ || process.env.EXPO_PUBLIC_DEVELOPER_TOOLS === '1'
    ? lazy(() => import('@core/Gallery/Gallery'))
    : undefined

export const AskedGallery = /[?&]gallery\b/.test(globalThis.location?.search ?? '') ? Gallery : undefined
