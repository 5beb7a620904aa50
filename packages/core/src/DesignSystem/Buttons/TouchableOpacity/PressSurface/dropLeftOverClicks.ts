import { PressSeries } from '@core/Utils/doublePress'

const presses = new PressSeries()
let isMouse = false

function dropIfLeftOver(event: MouseEvent) {
  const control = event.target instanceof Element ? event.target.closest('[data-testid]') : null
  if (!presses.checkIsLeftOver(control?.getAttribute('data-testid'))) return
  event.preventDefault()
  event.stopPropagation()
}

const listeners = {
  pointerdown({ pointerType, clientX, clientY }: PointerEvent) {
    isMouse = pointerType === 'mouse'
    if (!isMouse) presses.beginTap(clientX, clientY)
  },
  mousedown(event: MouseEvent) {
    // Browsers count the clicks of a mouse. iPhones report each tap as a first click.
    if (isMouse) presses.begin(event.detail > 1)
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
