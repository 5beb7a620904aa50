import { useCallback, useEffect, useId } from 'react'

/** Identifies the receiver of a screen's result. Routes use it instead of a callback. */
export type ResultTo<Result> = string & { readonly takes?: (result: Result) => void }

const listeners = new Map<string, (result: never) => void>()

/**
 * Returns another screen's result to the calling screen:
 *
 *     const expectResult = useRouteResult()
 *     const resultTo = expectResult((language: string) => …)
 *     navigation.navigate('SelectionList', { …, resultTo })
 *
 * The other screen answers with `giveRouteResult`. The answer is ignored if the calling screen has closed.
 */
export function useRouteResult() {
  const id = useId()
  useEffect(
    () => () => {
      listeners.delete(id)
    },
    [id],
  )
  return useCallback(
    <Result>(onResult: (result: Result) => void): ResultTo<Result> => {
      listeners.set(id, onResult)
      return id as ResultTo<Result>
    },
    [id],
  )
}

export function giveRouteResult<Result>(resultTo: ResultTo<Result>, result: Result) {
  const listener = listeners.get(resultTo) as ((result: Result) => void) | undefined
  listener?.(result)
}
