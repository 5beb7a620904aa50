import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { getEditorCSS } from './getEditorCSS'

/** What the editor page takes from the theme. The page itself stays transparent. */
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
