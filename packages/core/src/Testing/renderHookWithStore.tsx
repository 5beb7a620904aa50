import { renderWithStore } from './renderWithStore'

type UserProps<Result> = { useHook: () => Result; results: Result[] }

function HookUser<Result>({ useHook, results }: UserProps<Result>) {
  results.push(useHook())
  return null
}

/** Renders a hook in an empty component, like `renderWithStore`. */
export async function renderHookWithStore<Result>(
  useHook: () => Result,
  options?: Parameters<typeof renderWithStore>[1],
) {
  const results: Result[] = []
  const { actions, rerender, unmount, store } = await renderWithStore(
    <HookUser useHook={useHook} results={results} />,
    options,
  )
  return {
    actions,
    store,
    unmount,
    rerender: () => rerender(<HookUser useHook={useHook} results={results} />),
    getResult() {
      const result = results.at(-1)
      if (!result) throw new Error('The hook gave nothing')
      return result
    },
  }
}
