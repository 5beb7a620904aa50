import { ArrowButton } from '@core/DesignSystem/Buttons/ArrowButton/ArrowButton'
import { getIconButtonSize } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, View } from 'react-native'
import { checkIsNarrowWeb } from '../checkIsNarrowWeb'
import { WEB_CONTROL_BUTTON_SIZE } from '../constants'
import { getHorizontalPadding } from '../createSharedStyles'

type Props = {
  navigateToPreviousPage: () => void
  navigateToNextPage: () => void
  isPreviousDisabled: boolean
  isNextDisabled: boolean
}

/** Arrows for browsers, and for the screen readers of phones. Others swipe there. */
export function WebControls(props: Props) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.controls} pointerEvents="box-none">
      <ArrowButton
        withBackdrop
        arrowDirection="left"
        testID="card_preview_previous"
        size={WEB_CONTROL_BUTTON_SIZE}
        isDisabled={props.isPreviousDisabled}
        shortcutType={ShortcutType.Previous}
        shortcutScopes={ShortcutScopeKey.cardPreview}
        onPress={props.navigateToPreviousPage}
      />
      <ArrowButton
        withBackdrop
        arrowDirection="right"
        testID="card_preview_next"
        size={WEB_CONTROL_BUTTON_SIZE}
        isDisabled={props.isNextDisabled}
        shortcutType={ShortcutType.Next}
        shortcutScopes={ShortcutScopeKey.cardPreview}
        onPress={props.navigateToNextPage}
      />
    </View>
  )
}

/** The arrows stand beside the card, or under it on phones and in narrow windows. */
const createStyles = (context: StyleContext) => {
  const buttonSize = getIconButtonSize(WEB_CONTROL_BUTTON_SIZE)
  const offset = -(buttonSize + Spacing.Four)
  return StyleSheet.create({
    controls: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      ...(!IS_WEB || checkIsNarrowWeb(context.width)
        ? { marginTop: Spacing.Four, paddingHorizontal: getHorizontalPadding(context) }
        : { position: 'absolute', top: '50%', left: offset, right: offset, marginTop: -buttonSize / 2 }),
    },
  })
}
