import { getPressTime, Presses } from '@core/Utils/doublePress'

const presses = new Presses()
let isMouse = false

function dropIfLeftOver(event: MouseEvent) {
  const control = event.target instanceof Element ? event.target.closest('[data-testid]') : null
  if (!presses.checkIsLeftOver(control?.getAttribute('data-testid'))) return
  event.preventDefault()
  event.stopPropagation()
}

const listeners = {
  // A busy page gets a press late, and would take it for one on what it has opened meanwhile.
  pointerdown(event: PointerEvent) {
    isMouse = event.pointerType === 'mouse'
    if (!isMouse) presses.beginTap(event.clientX, event.clientY, getPressTime(event))
  },
  mousedown(event: MouseEvent) {
    // Browsers count the clicks of a mouse. iPhones report each tap as a first click.
    if (isMouse) presses.beginClick(event.detail > 1, getPressTime(event))
    dropIfLeftOver(event)
  },
  click(event: MouseEvent) {
    dropIfLeftOver(event)
    presses.end()
  },
}

if (typeof window !== 'undefined') {
  window.addEventListener('pointerdown', listeners.pointerdown, true)
  window.addEventListener('mousedown', listeners.mousedown, true)
  window.addEventListener('click', listeners.click, true)
}
