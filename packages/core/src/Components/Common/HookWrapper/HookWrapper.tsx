import { Empty } from '../Empty/Empty'

/** Runs a hook in a component of its own, so that its changes render no other component. */
export function HookWrapper({ useHook }: { useHook: () => void }) {
  useHook()
  return <Empty />
}
