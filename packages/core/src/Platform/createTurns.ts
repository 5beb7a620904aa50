/** Runs tasks one after the other. Whoever adds one gets its result or its error; the next begins either way. */
export function createTurns() {
  let last: Promise<unknown> = Promise.resolve()
  return <Result>(task: () => Promise<Result> | Result): Promise<Result> => {
    const result = last.then(task)
    last = result.catch(() => undefined)
    return result
  }
}
