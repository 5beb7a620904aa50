import { buildApp } from './lib/buildApp.mjs'
import { run } from './lib/run.mjs'
import { installPackages } from './lib/workspace.mjs'

/** A program of the service prints by itself why it can't go on. */
const runService = (program, ...options) =>
  run('node', [`packages/service/src/${program}`, ...options]).catch(() => process.exit(1))

await installPackages()
// Before the build, which can take minutes.
await runService('settings.ts')
await buildApp('web', 'dist/web', {}, { isUpdated: true })
await runService('main.ts', '--web', 'dist/web')
