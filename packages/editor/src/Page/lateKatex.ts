import { requestSupplement } from './supplements'

declare global {
  /** Set by the script that draws formulas. */
  var formulas: typeof import('./formulas') | undefined
}

/** Takes the place of the library in the page's script. Formulas show their source until the library has come. */
export default {
  render(tex: string, element: HTMLElement, { errorColor }: { errorColor: string }) {
    if (globalThis.formulas) return globalThis.formulas.drawFormula(tex, element, errorColor)
    element.textContent = tex
    requestSupplement('formulas')
  },
}
