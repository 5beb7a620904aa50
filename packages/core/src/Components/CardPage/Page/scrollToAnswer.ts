import { scrollToElement } from './scrollToElement'

/**
 * Scrolls to the answer. On clozes and masked pictures it appears within the question, and what follows below only
 * adds to it.
 */
export function scrollToAnswer(contentID: string) {
  const inQuestion = document.querySelector('cloze.open, .io_svg')
  const answer = document.getElementById(contentID)
  if (inQuestion) scrollToElement(inQuestion, 'nearest')
  else if (answer) scrollToElement(answer)
}
