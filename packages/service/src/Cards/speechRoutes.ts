import type { ServiceApp } from '../Server/ServiceContext.ts'
import { createSpeechClip } from './createSpeechClip.ts'

/** Where the clip of a marked text is played from. */
export const getSpeechClipUrl = (origin: string, text: string, language: string) =>
  `${origin}/api/speech/clip.wav?${new URLSearchParams({ text, language })}`

export function registerSpeechRoutes(api: ServiceApp) {
  api.get('/speech/clip.wav', c =>
    c.body(createSpeechClip(c.req.query('text') ?? ''), 200, {
      'Content-Type': 'audio/wav',
      'Cache-Control': 'public, max-age=86400',
      'Cross-Origin-Resource-Policy': 'cross-origin',
    }),
  )
}
