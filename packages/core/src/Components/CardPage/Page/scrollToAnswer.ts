/**
 * Brings the answer into view. A cloze or a picture whose mask is lifted holds it within the question, where
 * what follows below is an addition only.
 */
export function scrollToAnswer(contentID: string) {
  const isCalm = window.matchMedia('(prefers-reduced-motion: reduce)').matches
  const behavior = isCalm ? 'auto' : 'smooth'
  const inQuestion = document.querySelector('cloze.open, .io_svg')
  if (inQuestion) {
    inQuestion.scrollIntoView({ behavior, block: 'nearest' })
    return
  }
  const answer = document.getElementById(contentID)
  if (answer) window.scrollTo({ top: answer.getBoundingClientRect().top + window.scrollY, left: 0, behavior })
}
