import type { ContinueMotions } from './types'

const getAnimations = (view: unknown) =>
  view instanceof HTMLElement ? view.getAnimations({ subtree: true }) : []

export const continueMotions: ContinueMotions = (from, to) => {
  const former = getAnimations(from)
  // Both lists are in the order of their elements.
  getAnimations(to).forEach((animation, index) => {
    const startTime = former[index]?.startTime
    if (startTime) animation.startTime = startTime
  })
}
