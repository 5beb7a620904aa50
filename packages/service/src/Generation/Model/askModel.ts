import { any, array, is, optional, string, type } from 'superstruct'
import { RequestError } from '../../Server/RequestError.ts'

export interface ModelSettings {
  /** The address up to the version, such as "https://models.example/v1". */
  url: string
  key?: string
  name?: string
  /** Milliseconds to wait for the first and for each further word. Some models think for a while before they write. */
  patience?: { first: number; next: number }
  /** Letters that it may read and write for one user in a day, and 50 times as many for all. */
  dailyLetters?: number
}

export interface Message {
  role: 'system' | 'user'
  content: string
}

const PATIENCE = { first: 60_000, next: 20_000 }

const PieceSchema = type({
  choices: array(
    type({ delta: optional(type({ content: any() })), message: optional(type({ content: string() })) }),
  ),
})

export const modelFailed = () =>
  new RequestError(503, 'The language model did not answer', 'Please try again in a moment.')

const notSetUp = () =>
  new RequestError(
    503,
    'The language model is not set up rightly',
    'Please tell the person who looks after this service.',
  )

/** Errors that repeat with every request, and what the log tells the owner of the service. */
const FAULTY_SETTINGS: Readonly<Record<number, string>> = {
  401: 'The language model refuses the key in TAVO_MODEL_KEY',
  403: 'The language model refuses the key in TAVO_MODEL_KEY',
  404: 'There is no language model at TAVO_MODEL_URL, or none with the name in TAVO_MODEL',
}

const getAddress = (url: string) =>
  /\/chat\/completions\/?$/.test(url) ? url : `${url.replace(/\/+$/, '')}/chat/completions`

/**
 * The answer of a language model, piece by piece as it is written. When it falls silent or breaks off, an error follows
 * the pieces that have come.
 */
export async function* askModel(
  { url, key, name = 'default', patience = PATIENCE }: ModelSettings,
  messages: readonly Message[],
  signal: AbortSignal,
): AsyncGenerator<string> {
  const silence = new AbortController()
  let timer = setTimeout(() => silence.abort(), patience.first)
  try {
    const response = await fetch(getAddress(url), {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        Accept: 'text/event-stream, application/json',
        ...(key && { Authorization: `Bearer ${key}` }),
      },
      body: JSON.stringify({ model: name, messages, stream: true }),
      signal: AbortSignal.any([signal, silence.signal]),
    })
    const fault = FAULTY_SETTINGS[response.status]
    if (fault) {
      console.error(`${fault} (status ${response.status})`)
      throw notSetUp()
    }
    if (!response.ok || !response.body) {
      throw new Error(`it answered with the status ${response.status}`)
    }
    if (response.headers.get('Content-Type')?.includes('application/json')) {
      yield readPiece(await response.text())
      return
    }
    let rest = ''
    let isWhole = false
    for await (const bytes of response.body.pipeThrough(new TextDecoderStream())) {
      clearTimeout(timer)
      timer = setTimeout(() => silence.abort(), patience.next)
      const lines = (rest + bytes).split(/\r?\n/)
      rest = lines.pop() ?? ''
      for (const line of lines) {
        const data = /^data:\s*(.*)$/.exec(line)?.[1]
        if (data === '[DONE]') isWhole = true
        else if (data) yield readPiece(data)
      }
    }
    if (!isWhole) throw new Error('it broke off')
  } catch (error) {
    signal.throwIfAborted()
    if (error instanceof RequestError) throw error
    // Never with the messages: they are the user's own text.
    const { message, cause } = Object(error)
    console.error(`The language model failed: ${message}`, cause?.code ?? '')
    throw modelFailed()
  } finally {
    clearTimeout(timer)
  }
}

function readPiece(json: string) {
  const piece: unknown = JSON.parse(json)
  if (!is(piece, PieceSchema)) return ''
  const [choice] = piece.choices
  const content = choice?.delta?.content ?? choice?.message?.content
  return typeof content === 'string' ? content : ''
}
