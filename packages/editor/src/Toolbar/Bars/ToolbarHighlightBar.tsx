import { getCSSVariablesColorsMap } from '@core/Components/CardPage/Styles/colorVariables'
import { TextHighlightEmptyIcon } from '@core/DesignSystem/Icons/Glyphs'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { TOOLBAR_SEPARATOR } from '../constants'
import { createStyles } from '../createStyles'
import { ToolbarItemBase } from '../Items/ToolbarItemBase'
import { getGroupActions } from '../Tools/toolsSettings'
import type { BarProps } from './BarProps'
import {
  checkIsBgAction,
  getHighlightBarItemProps,
  HIGHLIGHT_ACTION_COLORS,
  HIGHLIGHT_ACTION_GROUPS,
  HIGHLIGHT_ACTION_TITLES,
  ToolbarHighlightBgAction,
} from './highlightActions'

function ToolbarHighlightColorIcon({ action }: { action: string }) {
  const styles = useStyles(createStyles)
  const { colors } = useTheme()
  if (action === ToolbarHighlightBgAction.transparent) {
    return <TextHighlightEmptyIcon colorToken="system.onSurfaceDisabled" />
  }
  const variable = HIGHLIGHT_ACTION_COLORS[action]
  const backgroundColor = variable ? getCSSVariablesColorsMap(colors).get(variable) : colors.text.primary
  return <View style={[styles.swatch, !checkIsBgAction(action) && styles.round, { backgroundColor }]} />
}

/** Colours behind the text, then colours of the text itself. */
export function ToolbarHighlightBar({ editorRef, state }: BarProps) {
  const styles = useStyles(createStyles)
  return getGroupActions([], HIGHLIGHT_ACTION_GROUPS).map(action => {
    if (action === TOOLBAR_SEPARATOR) return <View key={action} style={styles.separator} />

    const isBackground = checkIsBgAction(action)
    const title = HIGHLIGHT_ACTION_TITLES[action]
    const { isActive, onPress } = getHighlightBarItemProps({ editor: editorRef.current, state, action })
    return (
      <ToolbarItemBase
        key={action}
        action={`${isBackground ? 'highlight' : 'font_color'}_${action}`}
        title={title && CoreI18n.t(title)}
        onPress={onPress}
      >
        <ToolbarHighlightColorIcon action={action} />
        {isActive && <View style={[styles.frame, !isBackground && styles.round]} />}
      </ToolbarItemBase>
    )
  })
}
