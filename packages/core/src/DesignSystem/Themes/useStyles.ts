import { useMemo } from 'react'
import { type StyleContext, useStyleContext } from './StyleContext'
import type { ThemeID } from './ThemeID'

export type StyleFactory<Sheet> = (context: StyleContext) => Sheet

/**
 * The component's style sheet. Define the factory once in the module: the styles are then created again only when the
 * theme, the fonts or the window change.
 */
export function useStyles<Sheet>(createStyles: StyleFactory<Sheet>, id?: ThemeID): Sheet {
  const context = useStyleContext(id)
  return useMemo(() => createStyles(context), [createStyles, context])
}
