import { buildApp } from './lib/buildApp.mjs'

await buildApp('web', 'dist/web', {}, { isUpdated: true })
