import { type StyleContext, useStyleContext } from './StyleContext'
import type { ThemeID } from './ThemeID'

export type StyleFactory<Sheet> = (context: StyleContext) => Sheet

const sheets = new WeakMap<StyleContext, WeakMap<StyleFactory<unknown>, unknown>>()

function getSheet<Sheet>(createStyles: StyleFactory<Sheet>, context: StyleContext) {
  const known = sheets.get(context) ?? new WeakMap()
  sheets.set(context, known)
  if (!known.has(createStyles)) known.set(createStyles, createStyles(context))
  return known.get(createStyles) as Sheet
}

/**
 * The component's style sheet. Define the factory once in the module: the styles are then created only once for all
 * components, and again when the theme, the fonts or the window change.
 */
export const useStyles = <Sheet>(createStyles: StyleFactory<Sheet>, id?: ThemeID): Sheet =>
  getSheet(createStyles, useStyleContext(id))
