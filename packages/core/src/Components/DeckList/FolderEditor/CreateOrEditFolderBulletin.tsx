import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Folder } from '@core/Models/Folder'
import type { FolderColor } from '@core/Models/Hierarchy'
import { IS_WEB } from '@core/Platform/Flags'
import { checkIsDeckNameValid } from '@core/Store/Decks/Rules/checkIsDeckNameValid'
import { useCreateOrUpdateFolder } from '@core/Store/Folders/hooks/useCreateOrUpdateFolder'
import { DECK_NAME_MAX_LENGTH } from '@rules/limits'
import { useRef, useState } from 'react'
import { type TextInput as PlatformTextInput, StyleSheet } from 'react-native'
import { FolderLookPicker } from './FolderLookPicker'

type Props = { isVisible: boolean; onClose: () => void; data?: Folder }

const DEFAULT_COLOR: FolderColor = 'blue'

/** Creates a folder, or edits the given one. */
export const CreateOrEditFolderBulletin = makePresentable(function CreateOrEditFolderBulletin(props: Props) {
  const { isVisible, onClose, data: folder } = props
  const inputRef = useRef<PlatformTextInput>(null)
  const [name, setName] = useState(folder?.name ?? '')
  const [look, setLook] = useState<Pick<Folder, 'color' | 'emojiUtf16'>>({
    color: folder?.color ?? DEFAULT_COLOR,
    emojiUtf16: folder?.emojiUtf16,
  })
  const { createOrUpdateFolder, isCreatingFolder } = useCreateOrUpdateFolder()

  const save = () => {
    if (isCreatingFolder || !checkIsDeckNameValid(name)) return
    createOrUpdateFolder({ folderId: folder?.id, name, ...look, onSuccess: onClose })
  }
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      onShow={() => inputRef.current?.focus()}
      title={CoreI18n.t(
        folder ? 'CreateFolder_Bulletin_FolderSettings' : 'CreateNewBulletin_CreateFolder_Title',
      )}
      webSize="large"
      withScrollView
    >
      <TabletWrapper withoutFlex>
        <TextInput
          textInputRef={inputRef}
          autoFocus={IS_WEB}
          value={name}
          onChangeText={setName}
          placeholder={CoreI18n.t('CreateFolder_Bulletin_FolderName_placeholder')}
          maxLength={DECK_NAME_MAX_LENGTH}
          submitBehavior="submit"
          onSubmitEditing={save}
        />
        <FolderLookPicker look={look} onChange={setLook} />
        <Button
          accessibilityLabel="create_folder_button"
          title={CoreI18n.t(folder ? 'Common_Save' : 'Common_Create')}
          isDisabled={!checkIsDeckNameValid(name)}
          isLoading={isCreatingFolder}
          style={styles.button}
          onPress={save}
        />
      </TabletWrapper>
    </Bulletin>
  )
})

const styles = StyleSheet.create({ button: { marginTop: Spacing.Six } })
