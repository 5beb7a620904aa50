import { setIsAudioActiveAsync } from 'expo-audio'
import { SpeechEngine } from '.'

type Events = { onStart?: () => void; onDone?: () => void }

const mockSpoken: { text: string; events: Events }[] = []
jest.mock('expo-audio', () => ({ setIsAudioActiveAsync: jest.fn(async () => undefined) }))
jest.mock('expo-speech', () => ({
  maxSpeechInputLength: 20,
  speak: (text: string, events: Events) => mockSpoken.push({ text, events }),
}))
jest.useFakeTimers()

test.each([
  ['a text for once', 'Short enough', ['Short enough']],
  ['words', 'The heart has four chambers and valves', ['The heart has four ', 'chambers and valves']],
  [
    'sentences without blanks',
    '心臓には四つの部屋がある。弁もある。血が流れる。',
    ['心臓には四つの部屋がある。弁もある。', '血が流れる。'],
  ],
])('a long side is spoken whole, as one: %s', (_, text, parts) => {
  mockSpoken.length = 0
  const heard: string[] = []
  const stop = SpeechEngine.listen({ onStart: () => heard.push('start'), onStop: () => heard.push('stop') })
  SpeechEngine.speak(text, 'en-US')
  for (const { events } of mockSpoken) {
    events.onStart?.()
    events.onDone?.()
  }
  stop()
  expect(mockSpoken.map(part => part.text)).toEqual(parts)
  expect(heard).toEqual(['start', 'stop'])
})

test('the music of an iPhone is loud again once nothing is spoken any more', () => {
  mockSpoken.length = 0
  SpeechEngine.speak('Question', 'en-US')
  SpeechEngine.speak('Answer', 'en-US')
  const [question, answer] = mockSpoken
  question?.events.onDone?.()
  answer?.events.onStart?.()
  jest.runAllTimers()
  expect(setIsAudioActiveAsync).not.toHaveBeenCalled()
  answer?.events.onDone?.()
  jest.runAllTimers()
  expect(jest.mocked(setIsAudioActiveAsync).mock.calls).toEqual([[false]])
})
