import { run } from './lib/run.mjs'
import { installPackages } from './lib/workspace.mjs'

/** Each program prints by itself why it can't go on. */
const runProgram = (...args) => run('node', args).catch(() => process.exit(1))

await installPackages()
// Before the build, which can take minutes.
await runProgram('packages/service/src/settings.ts')
// A program of its own: its memory is free again before the service starts, and it runs on the Node that has just been
// installed, however old the one of the machine is.
await runProgram('scripts/build.mjs')
await runProgram('packages/service/src/main.ts', '--web', 'dist/web')
