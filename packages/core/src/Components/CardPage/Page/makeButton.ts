/**
 * Turns an element with an icon into a button for taps and keys. The handler learns whether the user or a script
 * pressed it.
 */
export function makeButton(element: HTMLElement, name: string, onPress: (isUser: boolean) => void) {
  element.setAttribute('role', 'button')
  element.setAttribute('aria-label', name)
  for (const icon of element.querySelectorAll('img')) icon.alt = ''
  element.tabIndex = 0
  element.addEventListener('click', ({ isTrusted }) => {
    // After a tap the keys go to the card again: space shows the answer.
    element.blur()
    onPress(isTrusted)
  })
  element.addEventListener('keydown', event => {
    if (event.key !== 'Enter' && event.key !== ' ') return
    event.preventDefault()
    onPress(event.isTrusted)
  })
}
