import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { build } from 'esbuild'
import { ROOT } from './paths.mjs'

/** Bundles the script of a page for a web view into one text. */
export async function bundlePage(entry, options) {
  const { outputFiles } = await build({
    entryPoints: [entry],
    tsconfig: join(ROOT, 'tsconfig.json'),
    bundle: true,
    minify: true,
    write: false,
    format: 'iife',
    target: ['safari16', 'chrome100'],
    charset: 'ascii',
    ...options,
  })
  return outputFiles[0].text
}

/** Leaves an unchanged file alone, since the bundler watches them all. */
export function writeGenerated(path, source) {
  if (existsSync(path) && readFileSync(path, 'utf8') === source) return
  mkdirSync(dirname(path), { recursive: true })
  writeFileSync(path, source)
}
