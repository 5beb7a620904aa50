import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { TaggedText } from '@core/DesignSystem/Text/TaggedText'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck, FolderId } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { useCreateDeck } from '@core/Store/Decks/hooks/useCreateDeck'
import { checkIsDeckNameValid, DECK_NAME_MAX_LENGTH } from '@core/Store/Decks/Rules/checkIsDeckNameValid'
import { useEffect, useRef, useState } from 'react'
import { Keyboard, type TextInput as PlatformTextInput, StyleSheet } from 'react-native'

type Props = {
  isVisible: boolean
  onClose: () => void
  data?: undefined
  /** Without one, the deck lies outside of folders. */
  folderId?: FolderId
  location: string
  /** After the sheet has closed. */
  onDeckCreated?: (deck: Deck) => void
}

/** Names a new deck. */
export const CreateDeckBulletin = makePresentable(function CreateDeckBulletin(props: Props) {
  const { isVisible, onClose, folderId, location, onDeckCreated } = props
  const styles = useStyles(createStyles)
  const inputRef = useRef<PlatformTextInput>(null)
  const [name, setName] = useState('')
  const { createDeck, isCreatingDeck } = useCreateDeck()

  useEffect(() => {
    if (isVisible) setName('')
  }, [isVisible])

  const create = () => {
    if (isCreatingDeck || !checkIsDeckNameValid(name)) return
    Keyboard.dismiss()
    const onSuccess = (deck: Deck) => {
      onClose()
      onDeckCreated?.(deck)
    }
    createDeck({ name, folderId, location, onSuccess })
  }
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      onShow={() => inputRef.current?.focus()}
      title={CoreI18n.t('CreationBulletin_Deck_Title')}
    >
      <TabletWrapper withoutFlex>
        <TaggedText style={styles.body} textStyles={{ highlight: styles.highlight }}>
          {CoreI18n.t('CreationBulletin_Deck_Create_Body')}
        </TaggedText>
        <TextInput
          textInputRef={inputRef}
          autoFocus={IS_WEB}
          value={name}
          onChangeText={setName}
          placeholder={CoreI18n.t('CreationBulletin_Deck_Create_DeckNamePlaceholder')}
          maxLength={DECK_NAME_MAX_LENGTH}
          submitBehavior="submit"
          onSubmitEditing={create}
          style={styles.input}
        />
        <Button
          accessibilityLabel="create_deck_bulletin_cta"
          title={CoreI18n.t('CreationBulletin_Deck_Create_CTA')}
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
    body: { ...fonts.paragraph.small, color: colors.text.secondary },
    highlight: { color: colors.text.primary },
    input: { marginVertical: Spacing.Four },
  })
