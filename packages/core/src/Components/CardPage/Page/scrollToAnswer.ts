import { scrollToElement } from './scrollToElement'

/**
 * Brings the answer into view. A cloze or a picture whose mask is lifted holds it within the question, where
 * what follows below is an addition only.
 */
export function scrollToAnswer(contentID: string) {
  const inQuestion = document.querySelector('cloze.open, .io_svg')
  const answer = document.getElementById(contentID)
  if (inQuestion) scrollToElement(inQuestion, 'nearest')
  else if (answer) scrollToElement(answer)
}
