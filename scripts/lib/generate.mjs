import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { basename, dirname, join } from 'node:path'
import { build } from 'esbuild'
import { CACHE, ROOT } from './paths.mjs'

const { browserslist } = createRequire(import.meta.url)('../../package.json')

/**
 * The oldest browsers that Tavo runs in, in esbuild's words. They are the last ones for iOS 15, Windows 7 and old Macs,
 * which many schools have.
 */
export const BROWSERS = browserslist.map(name => name.replace('ios_saf', 'ios').replace(/ |-.*/g, ''))

/** Bundles the script of a page for a web view into one text, and keeps it as a file for the check of old browsers. */
export async function bundlePage(entry, options) {
  const outfile = join(CACHE, 'pages', `${basename(entry, '.ts')}.js`)
  await build({
    entryPoints: [entry],
    outfile,
    tsconfig: join(ROOT, 'tsconfig.json'),
    bundle: true,
    minify: true,
    format: 'iife',
    target: BROWSERS,
    charset: 'ascii',
    ...options,
  })
  return readFileSync(outfile, 'utf8')
}

/** Leaves an unchanged file alone, since the bundler watches them all. */
export function writeGenerated(path, source) {
  if (existsSync(path) && readFileSync(path, 'utf8') === source) return
  mkdirSync(dirname(path), { recursive: true })
  writeFileSync(path, source)
}
