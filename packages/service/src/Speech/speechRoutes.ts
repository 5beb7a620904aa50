import { createHmac, timingSafeEqual } from 'node:crypto'
import type { DatabaseSync } from 'node:sqlite'
import { getSigningKey } from '../Accounts/accessToken.ts'
import { answerFile } from '../Server/answerFile.ts'
import { RequestError } from '../Server/RequestError.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { checkCanSpeak, SPEECH_VERSION } from './SpeechClips.ts'

const sign = (db: DatabaseSync, text: string, language: string) =>
  createHmac('sha256', getSigningKey(db)).update(`speech\n${language}\n${text}`).digest('base64url')

/**
 * The address of the clip for a marked text, or null when the device has to speak it. It is signed, so that only texts
 * on cards are spoken.
 */
export function getSpeechClipUrl(db: DatabaseSync, origin: string, text: string, language: string) {
  if (!checkCanSpeak(language)) return null
  const query = { text, language, key: sign(db, text, language), version: SPEECH_VERSION }
  return `${origin}/api/speech/clip.wav?${new URLSearchParams(query)}`
}

export function registerSpeechRoutes(api: ServiceApp) {
  api.get('/speech/clip.wav', async c => {
    const { text = '', language = '', key = '' } = c.req.query()
    const given = Buffer.from(key)
    const expected = Buffer.from(sign(c.var.db, text, language))
    if (given.length !== expected.length || !timingSafeEqual(given, expected)) {
      throw new RequestError(404, 'There is no such request')
    }
    return answerFile(c, await c.var.speech.get(text, language), {
      'Content-Type': 'audio/wav',
      'Cache-Control': 'public, max-age=31536000, immutable',
      'Cross-Origin-Resource-Policy': 'cross-origin',
    })
  })
}
