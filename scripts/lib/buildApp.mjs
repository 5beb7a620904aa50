import { buildPages } from './buildPages.mjs'
import { run } from './run.mjs'
import { buildWhenChanged } from './workspace.mjs'

const SOURCES = [
  'index.ts',
  'app.json',
  'babel.config.js',
  'metro.config.js',
  'scripts/metro',
  'tsconfig.base.json',
  'package-lock.json',
  'public',
  'src',
  'packages/core/src',
  'packages/editor',
]

const SETTINGS = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort()

/** Exports the app's bundle for one platform into `folder`, with the pages it holds, when its sources have changed. */
export async function buildApp(platform, folder, env = {}) {
  await buildPages()
  const salt = JSON.stringify([SETTINGS, env])
  const target = { name: folder.replaceAll('/', '-'), sources: SOURCES, result: folder, salt }
  return buildWhenChanged(target, () =>
    run('expo', ['export', '--platform', platform, '--output-dir', folder], { env: { CI: '1', ...env } }),
  )
}
