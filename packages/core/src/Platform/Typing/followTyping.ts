/** Milliseconds. People who write card after card stop for less. */
const PAUSE = 2000

let typedAt = Number.NEGATIVE_INFINITY

const end = () => {
  typedAt = Number.NEGATIVE_INFINITY
}

function noteInput(event: Event) {
  // Check boxes and sliders have input events too, but no type of input.
  if ('inputType' in event) typedAt = Date.now()
}

function noteKey({ key, ctrlKey, metaKey }: KeyboardEvent) {
  if (key !== 'Enter' && key !== 'Escape') return
  const before = typedAt
  end()
  if (!ctrlKey && !metaKey) return
  // Saves a note, and the next letters already belong to another. Only what the key itself asks for comes at once.
  setTimeout(() => {
    typedAt = Math.max(typedAt, before)
  })
}

/** Milliseconds until a user who is typing counts as pausing. */
export const getTimeToPause = () => typedAt + PAUSE - Date.now()

/** Called for each text editor, which is a page of its own: its letters don't reach the app's. */
export const followTyping = (page: Window) => page.addEventListener('input', noteInput, true)

if (typeof window !== 'undefined') {
  followTyping(window)
  window.addEventListener('keydown', noteKey, true)
  window.addEventListener('pointerdown', end, true)
}
