import { type EffectCallback, useEffect, useState } from 'react'

/** Runs once, after the first render. */
export function useMount(effect: EffectCallback) {
  const [firstEffect] = useState(() => effect)
  useEffect(firstEffect, [firstEffect])
}
