import { useEffect, useRef } from 'react'

/** Calls for points in time, in milliseconds since the slide began. Without a time one is never made. */
type Marks = readonly (readonly [time: number | undefined, call: () => void])[]

/** Goes with the slide, and stands still with it. Another visit begins it anew. */
export function useStoryClock(visit: number, isPaused: boolean, marks: Marks) {
  const passed = useRef(0)
  const latestMarks = useRef(marks)
  latestMarks.current = marks

  // biome-ignore lint/correctness/useExhaustiveDependencies: each visit has a clock of its own
  useEffect(() => {
    passed.current = 0
  }, [visit])

  // biome-ignore lint/correctness/useExhaustiveDependencies: each visit has a clock of its own
  useEffect(() => {
    if (isPaused) return
    const startedAt = performance.now()
    const timers = latestMarks.current.flatMap(([time = -1, call]) =>
      time >= passed.current ? [setTimeout(call, time - passed.current)] : [],
    )
    return () => {
      passed.current += performance.now() - startedAt
      timers.forEach(clearTimeout)
    }
  }, [visit, isPaused])
}
