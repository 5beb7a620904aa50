import { useCallback, useEffect, useId } from 'react'

/** Names whoever waits for a screen's result. A route carries it in place of a callback. */
export type ResultTo<Result> = string & { readonly takes?: (result: Result) => void }

const listeners = new Map<string, (result: never) => void>()

/**
 * For a choice that only the calling screen needs:
 *
 *     const expectResult = useRouteResult()
 *     const resultTo = expectResult((language: string) => …)
 *     navigation.navigate('SelectionList', { …, resultTo })
 *
 * The other screen answers with `giveRouteResult`. Nobody is called once the calling screen has gone.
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
