import { createTexOptions } from '@core/Components/CardPage/Html/texOptions'
import katex from 'katex'

/** A script of its own, which comes with the first formula: it is as large as the rest of the editor. */
export const drawFormula = (tex: string, element: HTMLElement, errorColor: string) =>
  katex.render(tex, element, createTexOptions(errorColor))
