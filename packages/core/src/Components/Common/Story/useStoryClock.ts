import { useEffect, useRef } from 'react'

/** Callbacks at points in time, in milliseconds since the slide began. Those without a time are never called. */
type Marks = readonly (readonly [time: number | undefined, call: () => void])[]

/** Counts the time of a slide and calls its marks. A pause stops the clock, and a new `visit` restarts it. */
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
