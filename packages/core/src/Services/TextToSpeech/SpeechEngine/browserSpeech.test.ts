/** @jest-environment jsdom */
import { SpeechEngine } from './index.web'

const QUESTION = `${'The heart has four chambers. '.repeat(5)}Which of them has the thickest wall, and why is that so?`

class Utterance extends EventTarget {
  constructor(readonly text: string) {
    super()
  }
}
let spoken: Utterance[] = []
const synthesis = { speak: (utterance: Utterance) => spoken.push(utterance), cancel: () => {} }

test('a long text is spoken in parts, up to its end or until it is stopped', async () => {
  Object.assign(window, { SpeechSynthesisUtterance: Utterance, speechSynthesis: synthesis })
  const heard: string[] = []
  SpeechEngine.listen({ onStart: () => heard.push('start'), onStop: () => heard.push('stop') })
  const tell = (type: string) => spoken.at(-1)?.dispatchEvent(new Event(type))
  const finishPart = () => ['start', 'end'].forEach(tell)

  SpeechEngine.speak(QUESTION, 'en-US')
  finishPart()
  expect(heard).toEqual(['start'])
  finishPart()
  expect(heard).toEqual(['start', 'stop'])
  expect(spoken.map(({ text }) => text).join('')).toBe(QUESTION)

  spoken = []
  SpeechEngine.speak(QUESTION, 'en-US')
  await SpeechEngine.stop()
  finishPart()
  expect(spoken).toHaveLength(1)
  expect(heard).toEqual(['start', 'stop', 'start', 'stop'])
})
