import { any, array, is, optional, string, type } from 'superstruct'
import { RequestError } from '../../Server/RequestError.ts'

export interface ModelSettings {
  /** Up to the version, such as "https://models.example/v1". */
  url: string
  key?: string
  name?: string
  /** Milliseconds to wait for the first and for each further word. Some models think for a while before they write. */
  patience?: { first: number; next: number }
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

const getAddress = (url: string) =>
  /\/chat\/completions\/?$/.test(url) ? url : `${url.replace(/\/+$/, '')}/chat/completions`

/**
 * The answer of a language model, piece by piece as it is written. One that falls silent or breaks off ends with an
 * error; what came before it has been given already.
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
    if (!response.ok || !response.body) {
      throw new Error(`The language model answered with the status ${response.status}`)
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
    if (!isWhole) throw new Error('The language model broke off')
  } catch (error) {
    // Never with the messages: they are the user's own text.
    if (!signal.aborted) console.error(error instanceof Error ? error.message : 'The language model failed')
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
