import { createContext, type ReactNode, useCallback, useContext, useEffect, useState } from 'react'

const WaitContext = createContext<(() => () => void) | undefined>(undefined)
const IsWaitingContext = createContext(false)

/**
 * The fields and buttons of a screen or a sheet. While one of the buttons waits for an answer, the fields take no text:
 * the answer closes them or replaces what is in them, and corrections would be lost unseen.
 */
export function Form({ children }: { children: ReactNode }) {
  const [numberOfWaiting, setNumberOfWaiting] = useState(0)
  const wait = useCallback(() => {
    setNumberOfWaiting(number => number + 1)
    return () => setNumberOfWaiting(number => number - 1)
  }, [])
  return (
    <WaitContext value={wait}>
      <IsWaitingContext value={numberOfWaiting > 0}>{children}</IsWaitingContext>
    </WaitContext>
  )
}

/** Lets the form around a button wait as long as the button does. */
export function useWaitingForm(isWaiting: boolean) {
  const wait = useContext(WaitContext)
  useEffect(() => (isWaiting ? wait?.() : undefined), [isWaiting, wait])
}

export const useIsFormWaiting = () => useContext(IsWaitingContext)
