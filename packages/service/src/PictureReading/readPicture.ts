import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { Worker as Thread } from 'node:worker_threads'
import PQueue from 'p-queue'
import { createWorker, PSM } from 'tesseract.js'
import { noPicture, readPictureInfoOrFail } from '../Notes/readPictureInfo.ts'
import { type PictureText, parseWords } from './parseWords.ts'
import { ORIENTATIONS, tellOrientation } from './tellOrientation.ts'

/** Each layout names all settings, since they stay from one picture to the next. */
const LAYOUTS = {
  /** Running text, such as a scanned page. */
  page: { tessedit_pageseg_mode: PSM.AUTO, thresholding_method: '0', edges_boxarea: '0.875' },
  /** Labels anywhere around a drawing, light or dark. */
  scattered: { tessedit_pageseg_mode: PSM.SPARSE_TEXT, thresholding_method: '0', edges_boxarea: '0.01' },
  /** Compares letters with the colours beside them: finds those within coloured shapes, and loses light ones. */
  withinShapes: { tessedit_pageseg_mode: PSM.SPARSE_TEXT, thresholding_method: '2', edges_boxarea: '0.01' },
  /** Single letters and numbers, which the other layouts take for strokes. */
  signs: { tessedit_pageseg_mode: PSM.SINGLE_BLOCK, thresholding_method: '0', edges_boxarea: '0.01' },
}
type Layout = keyof typeof LAYOUTS

/** Only these files can note a rotation, and none that is mirrored as well. */
export function checkCanTurn(file: Uint8Array) {
  const { type, orientation = 1 } = readPictureInfoOrFail(file)
  return (type === 'image/png' || type === 'image/jpeg') && ORIENTATIONS.includes(orientation)
}

interface Options {
  layout?: Layout
  /** Quarter turns to the right before the picture is read, if its file can note them. */
  quarters?: number
  language?: Language
}

/**
 * The words of a picture (PNG, JPEG or GIF) with their boxes. One picture is read at a time, in a thread of its own;
 * do not wait for it within a change of the database.
 */
export const readPicture = (file: Uint8Array, options: Options = {}): Promise<PictureText> =>
  queue.add(() => recognize(file, options))

const queue = new PQueue({ concurrency: 1 })

const LONGEST_READING = 60_000
/** Loading the reader takes longer than a picture, and pictures seldom come alone. */
const WARM_TIME = 5 * 60_000

const readers = new Map<Language, ReturnType<typeof startReader>>()
let coolDown: NodeJS.Timeout | undefined

async function recognize(file: Uint8Array, { layout = 'page', quarters = 0, language = 'eng' }: Options) {
  const { orientation = 1 } = readPictureInfoOrFail(file)
  const turned = ORIENTATIONS[(ORIENTATIONS.indexOf(orientation) + quarters) % 4]
  clearTimeout(coolDown)
  try {
    const reader = readers.get(language) ?? startReader(language)
    readers.set(language, reader)
    const { worker, thread, crash } = await reader
    thread?.ref()
    await worker.setParameters({ ...LAYOUTS[layout], debug_file: '/dev/null' })
    const picture = Buffer.from(tellOrientation(file, quarters ? turned : orientation))
    // The reader refuses only damaged files, or those that are no picture after their first bytes.
    const reading = worker.recognize(picture, {}, { tsv: true, text: false }).catch(() => {
      throw noPicture()
    })
    const { data } = await Promise.race([reading, crash, giveUp()])
    // An idle reader must not keep the process running.
    thread?.unref()
    return parseWords(data.tsv ?? '')
  } catch (error) {
    await stopReader()
    throw error
  } finally {
    coolDown = setTimeout(stopReader, WARM_TIME).unref()
  }
}

type Language = 'eng' | 'jpn'
const { resolve } = createRequire(import.meta.filename)

async function startReader(language: Language) {
  const worker = await createWorker(language, undefined, {
    langPath: join(dirname(resolve(`@tesseract.js-data/${language}/package.json`)), '4.0.0_best_int'),
    gzip: true,
    cacheMethod: 'none',
    // The request gets the error anyway. Without this, the library throws it again, where it can't be caught.
    errorHandler: () => undefined,
  })
  const thread = 'worker' in worker && worker.worker instanceof Thread ? worker.worker : undefined
  const crash = new Promise<never>((_resolve, reject) => thread?.once('error', reject))
  crash.catch(() => undefined)
  return { worker, thread, crash }
}

/** Ends the threads at once. The next picture starts a new one. */
export async function stopReader() {
  const stopped = [...readers.values()]
  readers.clear()
  await Promise.all(
    stopped.map(reader => reader.then(({ worker }) => worker.terminate()).catch(() => undefined)),
  )
}

const giveUp = () =>
  new Promise<never>((_resolve, reject) =>
    setTimeout(() => reject(new Error('The picture takes too long to read')), LONGEST_READING).unref(),
  )
