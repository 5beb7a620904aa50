import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { getEditorCSS } from './getEditorCSS'

/** The parts of the theme that the editor page uses. The page itself stays transparent. */
export type HTMLStyles = {
  placeholderColor?: string
  backgroundColor?: string
  caretColor?: string
  CSS?: string
}

export const createHTMLStyles = ({
  colors,
  fonts,
  themeID,
}: Pick<StyleContext, 'colors' | 'fonts' | 'themeID'>): HTMLStyles => ({
  caretColor: colors.system.primary,
  placeholderColor: colors.text.disabled,
  CSS: getEditorCSS({ colors, fonts, themeID, editorClassPrefix: '.rn_editor .content' }),
})
