import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { serveStatic } from '@hono/node-server/serve-static'
import { compress } from 'hono/compress'
import { secureHeaders } from 'hono/secure-headers'
import type { ServiceApp } from './ServiceContext.ts'

const YEAR = 365 * 24 * 60 * 60

/** The bundler names these files by their content. */
const HASHED_FILE = /\/(_expo\/static|assets)\//

/** Serves the built web app. Every address that is no file leads to the app, which knows its own paths. */
export function serveWebApp(app: ServiceApp, folder: string) {
  const indexFile = join(folder, 'index.html')
  if (!existsSync(indexFile)) throw new Error(`There is no built web app in "${folder}"`)

  app.use(
    // The offline card database needs a page that shares no memory with others.
    secureHeaders({ crossOriginOpenerPolicy: 'same-origin', crossOriginEmbedderPolicy: 'credentialless' }),
  )
  app.use(compress())
  app.use(
    serveStatic({
      root: folder,
      precompressed: true,
      onFound: (_path, c) => {
        const isHashed = HASHED_FILE.test(c.req.path)
        c.header('Cache-Control', isHashed ? `public, max-age=${YEAR}, immutable` : 'no-cache')
      },
    }),
  )
  app.get('*', async c => c.html(await readFile(indexFile, 'utf8'), 200, { 'Cache-Control': 'no-cache' }))
}
