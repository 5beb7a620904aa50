import { DropzoneView } from '@core/Components/Common/DropzoneView/DropzoneView'
import { DropzoneFormat } from '@core/Components/Common/DropzoneView/dropzoneRules'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import type { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { DropTargetProps } from '@core/Platform/DropTarget/types'
import { IS_WEB } from '@core/Platform/Flags'
import { checkIsDeckNameValid } from '@core/Store/Decks/Rules/checkIsDeckNameValid'
import { DECK_NAME_MAX_LENGTH } from '@rules/limits'
import { type ReactNode, useRef, useState } from 'react'
import { type TextInput as PlatformTextInput, StyleSheet } from 'react-native'

type Props = {
  isVisible: boolean
  title: string
  /** Shown above the field. */
  description: ReactNode
  button: { title: string; accessibilityLabel: string; shortcutType?: ShortcutType }
  isLoading: boolean
  onClose: () => void
  /** Called only with a valid deck name. */
  onSubmit: (name: string) => void
  /** Handles a deck file that is dropped here in browsers. */
  onDrop?: DropTargetProps['onDrop']
}

const ignoreDrop = () => undefined

/** Asks for the name of a new deck. */
export function DeckNameBulletin(props: Props) {
  const { isVisible, isLoading, button, onClose, onSubmit, onDrop } = props
  const inputRef = useRef<PlatformTextInput>(null)
  const [name, setName] = useState('')
  const isValid = checkIsDeckNameValid(name)
  const submit = () => {
    if (isValid && !isLoading) onSubmit(name)
  }

  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      onShow={() => inputRef.current?.focus()}
      title={props.title}
      withScrollView
    >
      <DropzoneView
        uploadingFormat={DropzoneFormat.deck}
        isEnabled={onDrop !== undefined}
        onDrop={onDrop ?? ignoreDrop}
      >
        <TabletWrapper withoutFlex>
          {props.description}
          <TextInput
            textInputRef={inputRef}
            autoFocus={IS_WEB}
            value={name}
            onChangeText={setName}
            placeholder={CoreI18n.t('CreationBulletin_Deck_Create_DeckNamePlaceholder')}
            maxLength={DECK_NAME_MAX_LENGTH}
            submitBehavior="submit"
            onSubmitEditing={submit}
            style={styles.input}
          />
          <Button {...button} isDisabled={!isValid} isLoading={isLoading} onPress={submit} />
        </TabletWrapper>
      </DropzoneView>
    </Bulletin>
  )
}

const styles = StyleSheet.create({ input: { marginVertical: Spacing.Four } })
