import { Empty } from '../Empty/Empty'

/** Runs a hook as a component of its own, so that its changes draw nothing else again. */
export function HookWrapper({ useHook }: { useHook: () => void }) {
  useHook()
  return <Empty />
}
