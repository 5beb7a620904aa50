/** Errors of the network layer know nothing of their caller; this adds the caller's stack to theirs. */
export async function promiseErrorStackFix<Value>(promise: Promise<Value>): Promise<Value> {
  const callerStack = new Error().stack?.split('\n').slice(1).join('\n')
  try {
    return await promise
  } catch (error) {
    if (error instanceof Error) error.stack = `${error.stack}\n${callerStack}`
    throw error
  }
}
