import { Platform } from 'react-native'

const DOUBLE_CLICK_TIME = 500
const EVENTS = ['mousedown', 'click'] as const

function ignoreSecond(event: MouseEvent) {
  if (event.detail < 2) return
  event.preventDefault()
  event.stopPropagation()
}

/** For layers and screens that close at once: the second click of a double click would press what is below. */
export function ignoreDoubleClick() {
  if (Platform.OS !== 'web') return
  for (const event of EVENTS) window.addEventListener(event, ignoreSecond, true)
  setTimeout(() => {
    for (const event of EVENTS) window.removeEventListener(event, ignoreSecond, true)
  }, DOUBLE_CLICK_TIME)
}
