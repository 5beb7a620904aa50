import type { ServiceContext } from './ServiceContext.ts'

/** Answers a picture or sound, or the part of it that was asked for: some browsers play no sound otherwise. */
export function answerFile(c: ServiceContext, data: Uint8Array, headers: Record<string, string>) {
  const range = readRange(c.req.header('Range'), data.length)
  return c.body(new Uint8Array(data.subarray(range?.start, range?.end)), range ? 206 : 200, {
    ...headers,
    'Accept-Ranges': 'bytes',
    ...(range && { 'Content-Range': `bytes ${range.start}-${range.end - 1}/${data.length}` }),
  })
}

function readRange(header = '', length: number) {
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(header) ?? []
  if (first === undefined) return undefined
  const start = Number(first)
  const end = Math.min(last ? Number(last) + 1 : length, length)
  return start < end ? { start, end } : undefined
}
