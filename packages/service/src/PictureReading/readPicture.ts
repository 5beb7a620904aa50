import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { Worker as Thread } from 'node:worker_threads'
import PQueue from 'p-queue'
import { createWorker, PSM } from 'tesseract.js'
import { noPicture, readPictureInfoOrFail } from '../Notes/readPictureInfo.ts'
import { type PictureText, parseWords } from './parseWords.ts'
import { tellOrientation } from './tellOrientation.ts'

/** All settings stand in each, as they stay from one picture to the next. */
const LAYOUTS = {
  /** Running text, such as a scanned page. */
  page: { tessedit_pageseg_mode: PSM.AUTO, thresholding_method: '0', edges_boxarea: '0.875' },
  /** Labels anywhere around a drawing, light or dark. */
  scattered: { tessedit_pageseg_mode: PSM.SPARSE_TEXT, thresholding_method: '0', edges_boxarea: '0.01' },
  /** Letters told from the colours right beside them: finds those within coloured shapes, and loses light ones. */
  withinShapes: { tessedit_pageseg_mode: PSM.SPARSE_TEXT, thresholding_method: '2', edges_boxarea: '0.01' },
}
type Layout = keyof typeof LAYOUTS

/**
 * The words of a picture (PNG, JPEG or GIF) with their boxes. One picture is read at a time, in a thread of its own;
 * do not wait for it within a change of the database.
 */
export const readPicture = (file: Uint8Array, layout: Layout = 'page'): Promise<PictureText> =>
  queue.add(() => recognize(file, layout))

const queue = new PQueue({ concurrency: 1 })

const LONGEST_READING = 60_000
/** Loading the reader takes longer than a picture, and pictures seldom come alone. */
const WARM_TIME = 5 * 60_000

let reader: ReturnType<typeof startReader> | undefined
let coolDown: NodeJS.Timeout | undefined

async function recognize(file: Uint8Array, layout: Layout) {
  const { orientation } = readPictureInfoOrFail(file)
  clearTimeout(coolDown)
  try {
    reader ??= startReader()
    const { worker, thread, crash } = await reader
    thread?.ref()
    await worker.setParameters({ ...LAYOUTS[layout], debug_file: '/dev/null' })
    const picture = Buffer.from(tellOrientation(file, orientation))
    // It refuses files only: those that break off, or hold something else than their first bytes say.
    const reading = worker.recognize(picture, {}, { tsv: true, text: false }).catch(() => {
      throw noPicture()
    })
    const { data } = await Promise.race([reading, crash, giveUp()])
    // Between two pictures it holds nobody up who wants to end.
    thread?.unref()
    return parseWords(data.tsv ?? '')
  } catch (error) {
    await stopReader()
    throw error
  } finally {
    coolDown = setTimeout(stopReader, WARM_TIME).unref()
  }
}

const LANGUAGE_DATA = createRequire(import.meta.filename).resolve('@tesseract.js-data/eng/package.json')

async function startReader() {
  const worker = await createWorker('eng', undefined, {
    langPath: join(dirname(LANGUAGE_DATA), '4.0.0_best_int'),
    gzip: true,
    cacheMethod: 'none',
    // The request hears of its failure anyway. Without this the library throws it once more, where nobody catches it.
    errorHandler: () => undefined,
  })
  const thread = 'worker' in worker && worker.worker instanceof Thread ? worker.worker : undefined
  const crash = new Promise<never>((_resolve, reject) => thread?.once('error', reject))
  crash.catch(() => undefined)
  return { worker, thread, crash }
}

/** Ends the thread, at once. The next picture starts another one. */
export async function stopReader() {
  const stopped = reader
  reader = undefined
  await stopped?.then(({ worker }) => worker.terminate()).catch(() => undefined)
}

const giveUp = () =>
  new Promise<never>((_resolve, reject) =>
    setTimeout(() => reject(new Error('The picture takes too long to read')), LONGEST_READING).unref(),
  )
