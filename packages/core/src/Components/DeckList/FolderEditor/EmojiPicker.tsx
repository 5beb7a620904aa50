import { createLazyView } from '@core/Components/Common/LazyView/createLazyView'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { BulletinHeader } from '@core/DesignSystem/Bulletin/BulletinHeader'
import { CloseButton } from '@core/DesignSystem/Buttons/CloseButton/CloseButton'
import { getIconButtonSize } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { LinkButton } from '@core/DesignSystem/Buttons/LinkButton/LinkButton'
import { Popover } from '@core/DesignSystem/Popover/Popover'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'

const EmojiPickerContent = createLazyView(() => import('./EmojiPickerContent'))

/** The height of the search field and the list, without the tabs. */
const EMOJI_PICKER_HEIGHT = 344
const TABS_HEIGHT = getIconButtonSize('medium') + Spacing.Two
const POPOVER_MAX_WIDTH = 365

type Props = {
  isVisible: boolean
  onClose: () => void
  /** Gets undefined when the user removes the emoji. */
  onSelectEmoji: (identifier: string | undefined) => void
  canRemove: boolean
  /** In browsers the picker opens beside it. */
  anchorRef: RefObject<View | null>
}

export function EmojiPicker({ isVisible, onClose, onSelectEmoji, canRemove, anchorRef }: Props) {
  const select = (identifier: string | undefined) => {
    HapticFeedback.triggerSelection()
    onSelectEmoji(identifier)
    onClose()
  }
  const title = CoreI18n.t('EmojiPicker_Title_Icon')
  const removeButton = (
    <LinkButton
      accessibilityLabel="button_remove_icon"
      title={CoreI18n.t('EmojiPicker_Button_RemoveEmoji')}
      isDisabled={!canRemove}
      onPress={() => select(undefined)}
    />
  )
  const content = (
    <View style={styles.content}>
      <EmojiPickerContent onEmojiPress={select} />
    </View>
  )

  if (!IS_WEB) {
    return (
      <Bulletin isVisible={isVisible} onClose={onClose} title={title} leftItem={removeButton}>
        <TabletWrapper withoutFlex>{isVisible && content}</TabletWrapper>
      </Bulletin>
    )
  }
  if (!isVisible) return null
  return (
    <Popover
      anchorRef={anchorRef}
      verticalAlignment="center"
      horizontalAlignment="right"
      anchorHorizontalOffset={Spacing.Two}
      backgroundType="surface"
      accessibilityLabel={title}
      contentStyle={styles.popover}
      onClose={onClose}
    >
      <BulletinHeader
        title={title}
        leftItem={removeButton}
        rightItem={<CloseButton accessibilityLabel="close_emoji_picker_button" onPress={onClose} />}
      />
      {content}
    </Popover>
  )
}

const styles = StyleSheet.create({
  // In a low window the list shrinks.
  content: { height: EMOJI_PICKER_HEIGHT + TABS_HEIGHT, flexShrink: 1 },
  popover: { width: POPOVER_MAX_WIDTH, padding: Spacing.Three },
})
