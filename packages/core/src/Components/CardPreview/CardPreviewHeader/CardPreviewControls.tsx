import { Anchor } from '@core/DesignSystem/Anchor/Anchor'
import { CloseButton } from '@core/DesignSystem/Buttons/CloseButton/CloseButton'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { EditIcon, MoreIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { RefObject } from 'react'
import { View } from 'react-native'
import { createStyles } from './createStyles'

export type CardPreviewControlsProps = {
  onClose: () => void
  /** Without it there is no edit button, and without `showActionsPopup` no "more" button. */
  onRequestEditNote?: () => void
  canEditNote?: boolean
  showActionsPopup?: () => void
  /** Attached to the "more" button, where the popup opens. */
  actionsPopupAnchorRef?: RefObject<View | null>
}

export function CardPreviewControls(props: CardPreviewControlsProps) {
  const { onClose, onRequestEditNote, canEditNote = false, showActionsPopup } = props
  const styles = useStyles(createStyles)
  return (
    <View style={styles.controls} pointerEvents="box-none">
      <View style={styles.group}>
        <CloseButton
          accessibilityLabel="close"
          size="large"
          shortcutType={ShortcutType.Close}
          shortcutScopes={ShortcutScopeKey.cardPreview}
          shortcutPlacement="bottom"
          onPress={onClose}
        />
      </View>
      <View style={styles.group}>
        {onRequestEditNote && (
          <IconButton
            withBackdrop
            accessibilityLabel="Edit note"
            spokenName={CoreI18n.t('Common_Edit')}
            icon={EditIcon}
            size="large"
            type="secondary"
            isDisabled={!canEditNote}
            shortcutType={ShortcutType.Edit}
            shortcutScopes={ShortcutScopeKey.cardPreview}
            shortcutPlacement="bottom"
            onPress={onRequestEditNote}
          />
        )}
        {showActionsPopup && (
          <Anchor ref={props.actionsPopupAnchorRef}>
            <IconButton
              withBackdrop
              accessibilityLabel="More button"
              spokenName={CoreI18n.t('Common_more')}
              icon={MoreIcon}
              size="large"
              type="secondary"
              onPress={showActionsPopup}
            />
          </Anchor>
        )}
      </View>
    </View>
  )
}
