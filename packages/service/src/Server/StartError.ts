/** Why the service can't start. Its owner reads the message alone, without a stack trace. */
export class StartError extends Error {}

export function refuseStart(error: unknown): never {
  if (!(error instanceof StartError)) throw error
  console.error(error.message)
  process.exit(1)
}
