import { installPackages } from './lib/workspace.mjs'

await installPackages()
