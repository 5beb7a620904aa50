import type { Sender } from './channel'
import { scrollToElement } from './scrollToElement'

/** A press on one of these does not turn the card. Many cards use links for hints, with an address like "#". */
const CONTROLS =
  'a[href], button, input, select, textarea, label, summary, video[controls], audio[controls], [contenteditable]'

const checkHasSelection = () => Boolean(window.getSelection()?.toString())

const getTarget = ({ target }: Event) => (target instanceof Element ? target : document.documentElement)

/** Links open outside the page, since the frame must keep the card. */
function followLink(event: MouseEvent, send: Sender) {
  const link = getTarget(event).closest<HTMLElement>('a[href]')
  const address = link?.getAttribute('href')?.trim()
  if (address === undefined || /^javascript:/i.test(address)) return

  event.preventDefault()
  // A focused link would take the space bar and Enter, which show and grade the card.
  link?.blur()
  if (address.startsWith('#')) {
    const target = document.getElementById(decodeURIComponent(address.slice(1)))
    if (target) scrollToElement(target)
  } else if (event.isTrusted) {
    send({ action: 'openLink', value: address })
  }
}

/** A hint that was opened by a tap would take the keys that show and grade the card. */
function releaseKeys(event: MouseEvent) {
  const isTap = event.detail > 0
  if (isTap) getTarget(event).closest<HTMLElement>('button, summary')?.blur()
}

/** Browsers open a dropped file, some of them in the place of the app. */
function refuseFile(event: DragEvent) {
  if (event.dataTransfer?.types.includes('Files')) event.preventDefault()
}

/** Only real taps count: the card's scripts can click links and buttons as well. */
export function listenToTaps(send: Sender) {
  window.addEventListener('click', event => followLink(event, send), true)
  window.addEventListener('click', releaseKeys, true)
  window.addEventListener('auxclick', event => followLink(event, send), true)
  window.addEventListener('submit', event => event.preventDefault(), true)
  window.addEventListener('dragover', refuseFile)
  window.addEventListener('drop', refuseFile)

  // A tap beside selected text only ends the selection, which has gone when the click comes. This leaves out the mouse:
  // each double click selects a word, and the next click must count.
  let isEndingSelection = false
  window.addEventListener(
    'pointerdown',
    ({ pointerType }) => {
      isEndingSelection = pointerType !== 'mouse' && checkHasSelection()
    },
    true,
  )

  document.addEventListener('click', event => {
    const target = getTarget(event)
    const isAboutSelection = isEndingSelection || checkHasSelection()
    if (!event.isTrusted || isAboutSelection || target.closest(CONTROLS)) return
    const tapped = target.closest('a') ?? target
    send({ action: 'clicked', value: tapped.getAttribute('class') ?? '' })
  })
}
