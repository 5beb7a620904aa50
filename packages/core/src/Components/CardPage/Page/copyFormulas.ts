const FORMULA = '.katex'

const findFormula = ({ parentElement }: Node) => parentElement?.closest(FORMULA)

/**
 * Copies formulas as users write them. The browser would copy each one twice, as drawn and as screen readers get it, with
 * its letters in lines of their own.
 */
export function copyFormulas() {
  document.addEventListener('copy', event => {
    const selection = window.getSelection()
    if (!selection || selection.isCollapsed) return
    const range = selection.getRangeAt(0).cloneRange()
    const [first, last] = [findFormula(range.startContainer), findFormula(range.endContainer)]
    if (first) range.setStartBefore(first)
    if (last) range.setEndAfter(last)

    const copy = document.createElement('div')
    copy.append(range.cloneContents())
    const formulas = copy.querySelectorAll(FORMULA)
    if (formulas.length === 0) return
    for (const formula of formulas) {
      // Imported cards may contain drawn formulas without their source.
      const source = formula.querySelector('annotation')
      if (source) formula.replaceWith(`$$${source.textContent}$$`)
    }
    for (const answer of copy.querySelectorAll('cloze:not(.open)')) answer.replaceWith('…')
    document.body.append(copy)
    // biome-ignore lint/performance/useDomNodeTextContent: only this text has line ends between its paragraphs
    event.clipboardData?.setData('text/plain', copy.innerText)
    event.clipboardData?.setData('text/html', copy.innerHTML)
    copy.remove()
    event.preventDefault()
  })
}
