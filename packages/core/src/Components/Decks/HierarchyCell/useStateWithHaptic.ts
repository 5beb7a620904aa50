import { HapticFeedback, type HapticFeedbackType } from '@core/Services/HapticFeedback/HapticFeedback'
import { type SetStateAction, useCallback, useState } from 'react'

/** A state whose changes give haptic feedback, unless they are made silently. */
export function useStateWithHaptic<Value>(
  initialValue: Value | (() => Value),
  kind: HapticFeedbackType,
): [value: Value, setValue: (value: SetStateAction<Value>, isSilent?: boolean) => void] {
  const [value, setValue] = useState(initialValue)
  const change = useCallback(
    (next: SetStateAction<Value>, isSilent = false) => {
      setValue(next)
      if (!isSilent) HapticFeedback.trigger(kind)
    },
    [kind],
  )
  return [value, change]
}
