type ReadableStore<State> = { getState: () => State; subscribe: (listener: () => void) => () => void }

/** Resolves when the store's state passes the check. */
export const waitForState = <State>(store: ReadableStore<State>, check: (state: State) => boolean) =>
  new Promise<void>(resolve => {
    const look = () => {
      if (!check(store.getState())) return
      unsubscribe()
      resolve()
    }
    const unsubscribe = store.subscribe(look)
    look()
  })
