/** What a press of the browser's back button does instead of leading back. */
let onPress: (() => void) | undefined

/** The router names its steps in the state of the browser's entries. */
const getStep = (): unknown => window.history.state?.id
/** The step that a press of the button is just leaving. */
let left: { step: unknown } | undefined
/** The router goes back through the same history by itself. Firefox says of every step that no person has asked for it. */
let isOwnStep = false

function noteOwnSteps() {
  const go = window.history.go.bind(window.history)
  window.history.go = delta => {
    isOwnStep = true
    go(delta)
  }
}

function hold(event: NavigateEvent) {
  if (event.navigationType !== 'traverse') return
  const isPress = !isOwnStep
  isOwnStep = false
  if (!isPress) return
  const isBack = event.destination.index < (window.navigation.currentEntry?.index ?? 0)
  if (isBack && onPress && event.cancelable) {
    event.preventDefault()
    onPress()
  } else {
    left = { step: getStep() }
  }
}

/** A press that leads out of the page can't be held, so the first step gets an entry more. */
function makeRoom() {
  const { currentEntry } = window.navigation
  const beneath = window.navigation.entries()[(currentEntry?.index ?? 0) - 1]
  if (!beneath?.sameDocument) window.history.pushState(window.history.state, '')
}

/** Skips the entry that `makeRoom` has added. The router does not know it, and would show the same step again. */
function passOver(event: PopStateEvent) {
  const isSameStep = left !== undefined && left.step === getStep()
  left = undefined
  if (!isSameStep) return
  event.stopImmediatePropagation()
  if (onPress) onPress()
  else window.history.go(-1)
}

const isSupported = typeof window !== 'undefined' && 'navigation' in window
if (isSupported) {
  noteOwnSteps()
  window.navigation.addEventListener('navigate', hold)
  window.addEventListener('popstate', passOver, true)
}

/** The router may be on its way when something opens. It has arrived after so many milliseconds. */
const SETTLING = 300

/**
 * The back button of the browser. Older browsers don't tell its presses from the steps of the router: there it leads
 * back as ever. So does a second press in a row with nothing done in between: no page may hold a person for good.
 */
export const BackButton = {
  listen: (callback: () => void): (() => void) => {
    if (!isSupported) return () => {}
    onPress = callback
    const timer = setTimeout(makeRoom, SETTLING)
    return () => {
      clearTimeout(timer)
      if (onPress === callback) onPress = undefined
    }
  },
}
