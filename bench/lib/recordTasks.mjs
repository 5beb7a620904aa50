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

function getLongestTask({ traceEvents }) {
  const getThread = ({ pid, tid }) => `${pid} ${tid}`
  const isMainThread = ({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain'
  const mainThreads = new Set(traceEvents.filter(isMainThread).map(getThread))
  const tasks = traceEvents.filter(event => /RunTask$/.test(event.name) && mainThreads.has(getThread(event)))
  // The thread's own time: what else runs on the machine does not count.
  return Math.max(0, ...tasks.map(({ tdur = 0 }) => tdur / 1000))
}

/** Does something in the page and tells how long its longest task kept it from answering, in milliseconds. */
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
  return { result, longestTask: getLongestTask(JSON.parse(trace.toString())) }
}
