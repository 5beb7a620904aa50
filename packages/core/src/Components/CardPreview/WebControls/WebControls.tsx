import { ArrowButton } from '@core/DesignSystem/Buttons/ArrowButton/ArrowButton'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { IS_WEB } from '@core/Platform/Flags'
import { View } from 'react-native'
import { WEB_CONTROL_BUTTON_SIZE } from '../constants'
import { createStyles } from './createStyles'

type Props = {
  navigateToPreviousPage: () => void
  navigateToNextPage: () => void
  isPreviousDisabled: boolean
  isNextDisabled: boolean
}

/** Browsers have arrows where phones are swiped. */
export function WebControls(props: Props) {
  const styles = useStyles(createStyles)
  if (!IS_WEB) return null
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
