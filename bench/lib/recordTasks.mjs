import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

const CATEGORIES = ['toplevel', 'disabled-by-default-devtools.timeline']
/** Tell which function took the time. They cost some themselves. */
const PROFILE_CATEGORIES = [
  'devtools.timeline',
  'blink.user_timing',
  'disabled-by-default-v8.cpu_profiler',
  'disabled-by-default-devtools.timeline.stack',
]

/** In milliseconds of the threads themselves: what else runs on the machine does not count. */
function listTaskTimes({ traceEvents }) {
  const getThread = ({ pid, tid }) => `${pid} ${tid}`
  const isMainThread = ({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain'
  const mainThreads = new Set(traceEvents.filter(isMainThread).map(getThread))
  // The trace tells each task twice, by two names.
  return traceEvents
    .filter(event => event.name === 'ThreadControllerImpl::RunTask' && mainThreads.has(getThread(event)))
    .map(({ tdur = 0 }) => tdur / 1000)
}

/** Does something in the page. Tells its longest task, during which it could not answer, and all tasks together. */
export async function recordTasks({ traceFolder }, page, name, act) {
  const browser = page.context().browser()
  const categories = traceFolder ? [...CATEGORIES, ...PROFILE_CATEGORIES] : CATEGORIES
  await browser.startTracing(page, { categories })
  const result = await act()
  const trace = await browser.stopTracing()
  if (traceFolder) {
    mkdirSync(traceFolder, { recursive: true })
    writeFileSync(join(traceFolder, `${name}.json`), trace)
  }
  const times = listTaskTimes(JSON.parse(trace.toString()))
  return { result, longestTask: Math.max(0, ...times), work: times.reduce((sum, time) => sum + time, 0) }
}
