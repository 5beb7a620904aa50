import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { build } from 'esbuild'
import { ROOT } from '../../scripts/lib/paths.mjs'

/** Modules of the app's own source, as the plain JavaScript of a finished build. */
export async function loadSource(...modules) {
  const folder = mkdtempSync(join(tmpdir(), 'tavo-bench-'))
  const outfile = join(folder, 'source.mjs')
  await build({
    stdin: { resolveDir: ROOT, contents: modules.map(name => `export * from '${name}'`).join('\n') },
    tsconfig: join(ROOT, 'tsconfig.base.json'),
    define: { 'process.env.NODE_ENV': '"production"' },
    bundle: true,
    format: 'esm',
    platform: 'node',
    outfile,
  })
  try {
    return await import(pathToFileURL(outfile))
  } finally {
    rmSync(folder, { recursive: true })
  }
}
