import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { useCreateDeck } from '@core/Store/Decks/hooks/useCreateDeck'
import { checkIsDeckNameValid, DECK_NAME_MAX_LENGTH } from '@core/Store/Decks/Rules/checkIsDeckNameValid'
import { useEffect, useRef, useState } from 'react'
import { type TextInput as PlatformTextInput, StyleSheet } from 'react-native'

type Props = { isVisible: boolean; onClose: () => void; data?: Pick<Deck, 'id' | 'name'> }

/** Names a deck that is made inside of another one. */
export const AddSubdeckBulletin = makePresentable(function AddSubdeckBulletin(props: Props) {
  const { isVisible, onClose, data: parent } = props
  const styles = useStyles(createStyles)
  const inputRef = useRef<PlatformTextInput>(null)
  const [name, setName] = useState('')
  const { createDeck, isCreatingDeck } = useCreateDeck()

  useEffect(() => {
    if (isVisible) setName('')
  }, [isVisible])

  const create = () => {
    if (!parent || isCreatingDeck || !checkIsDeckNameValid(name)) return
    const onSuccess = () => {
      HapticFeedback.triggerSelection()
      onClose()
    }
    createDeck({ name, parentId: parent.id, location: 'subdeck', onSuccess })
  }

  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      onShow={() => inputRef.current?.focus()}
      title={CoreI18n.t('Subdeck_new_subdeck_title')}
    >
      <TabletWrapper withoutFlex>
        <Text numberOfLines={2} style={styles.subtitle}>
          {CoreI18n.t('Subdeck_add_subdeck_subtitle')} <Text style={styles.parent}>{parent?.name}</Text>
        </Text>
        <TextInput
          textInputRef={inputRef}
          value={name}
          onChangeText={setName}
          placeholder={CoreI18n.t('CreationBulletin_Deck_Create_DeckNamePlaceholder')}
          maxLength={DECK_NAME_MAX_LENGTH}
          submitBehavior="submit"
          onSubmitEditing={create}
          style={styles.input}
        />
        <Button
          accessibilityLabel="add_subdeck_button"
          title={CoreI18n.t('Subdeck_create_subdeck_title')}
          shortcutType={ShortcutType.Submit}
          isDisabled={!checkIsDeckNameValid(name)}
          isLoading={isCreatingDeck}
          onPress={create}
        />
      </TabletWrapper>
    </Bulletin>
  )
})

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    subtitle: { ...fonts.paragraph.small, color: colors.text.secondary },
    parent: { color: colors.text.primary },
    input: { marginVertical: Spacing.Four },
  })
