import { buildPages } from './lib/buildPages.mjs'

await buildPages()
