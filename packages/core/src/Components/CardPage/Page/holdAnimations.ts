import { checkIsShown, whenHidden, whenShown } from './channel'

/**
 * Pages load before they are visible. Their animations wait until then: a drawing that appears stroke by stroke would
 * already be complete, and one without an end would keep the processor busy behind another card.
 */
export function holdAnimations() {
  const drawings = document.querySelectorAll('svg')
  let held: Animation[] = []
  const hold = () => {
    held = document.getAnimations().filter(({ playState }) => playState === 'running')
    for (const animation of held) animation.pause()
    for (const drawing of drawings) drawing.pauseAnimations()
  }
  if (!checkIsShown()) hold()
  whenHidden(hold)
  whenShown(() => {
    for (const animation of held) animation.play()
    for (const drawing of drawings) drawing.unpauseAnimations()
  })
}
