/** Lets an element with an icon be pressed, also from the keyboard. Tells whether it was the user who did. */
export function makeButton(element: HTMLElement, name: string, onPress: (isUser: boolean) => void) {
  element.setAttribute('role', 'button')
  element.setAttribute('aria-label', name)
  for (const icon of element.querySelectorAll('img')) icon.alt = ''
  element.tabIndex = 0
  element.addEventListener('click', ({ isTrusted }) => {
    // After a tap the keys are the card's again: space shows the answer.
    element.blur()
    onPress(isTrusted)
  })
  element.addEventListener('keydown', event => {
    if (event.key !== 'Enter' && event.key !== ' ') return
    event.preventDefault()
    onPress(event.isTrusted)
  })
}
