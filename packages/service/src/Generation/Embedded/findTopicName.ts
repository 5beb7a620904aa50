import type { CardRequest } from '../CardMaker.ts'
import { findAnswer } from './cardsFromLibrary.ts'
import { findNamedLanguage } from './findNamedLanguage.ts'
import { checkIsFilling, SEGMENTER, splitPhrase } from './listTopicWords.ts'
import { checkIsIn } from './topicWords.ts'

/** The part of a prompt by which its deck was found: "water cycle" in "Make cards on the water cycle for my son". */
export function findTopicName(request: CardRequest) {
  const answer = findAnswer(request)
  if (!answer) return undefined
  const { course } = answer
  const prompt = splitPhrase(request.text, course.language)
  // "Mitosis and meiosis" are two phrases of one deck.
  const phrases = course.phrases.filter(phrase =>
    phrase.every(word => checkIsIn(word, prompt, course.language)),
  )
  const words = [...answer.words, ...phrases.flat()]
  const checkIsNamed = (part: string) => {
    if (course.teachesLanguage && findNamedLanguage(part, course.language)) return true
    return course.language === 'ja'
      ? !checkIsFilling(part, 'ja') && words.join(' ').includes(part)
      : splitPhrase(part, course.language).some(word => checkIsIn(word, words, course.language))
  }
  const parts = [...SEGMENTER.segment(request.text)].filter(({ segment }) => checkIsNamed(segment))
  const [first, last] = [parts[0], parts.at(-1)]
  return first && last && request.text.slice(first.index, last.index + last.segment.length)
}
