import { checkIsShown, whenHidden, whenShown } from './channel'

const PAUSE = '*, ::before, ::after { animation-play-state: paused !important; }'

/**
 * Pages load before they are visible. Their animations wait until then: a drawing that appears stroke by stroke would
 * already be complete, and one without an end would keep the processor busy behind another card.
 */
export function holdAnimations() {
  const drawings = document.querySelectorAll('svg')
  // Once a script has paused or resumed an animation, the card's own styles no longer can. So a style holds them.
  const pause = document.createElement('style')
  pause.textContent = PAUSE
  const hold = () => {
    // Most pages have none, and this style makes the browser compute those of the whole page anew.
    if (document.getAnimations().length > 0) document.head.append(pause)
    for (const drawing of drawings) drawing.pauseAnimations()
  }
  if (!checkIsShown()) hold()
  whenHidden(hold)
  whenShown(() => {
    pause.remove()
    for (const drawing of drawings) drawing.unpauseAnimations()
  })
}
