import { type ChildProcess, type SpawnOptions, spawn } from 'node:child_process'

/** Starts a program that ends with the journeys at the latest. Undefined when it is not installed. */
export function launch(
  command: string,
  args: readonly string[],
  options: SpawnOptions,
): Promise<ChildProcess | undefined> {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, options)
    process.once('exit', () => child.kill())
    child.on('spawn', () => resolve(child))
    child.on('error', error =>
      'code' in error && error.code === 'ENOENT' ? resolve(undefined) : reject(error),
    )
  })
}
