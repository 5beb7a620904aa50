import type { LanguageChoice } from '@core/Components/Common/SelectionList/SelectionList'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { KeyboardSpacer } from '@core/DesignSystem/KeyboardSpacer/KeyboardSpacer'
import { AILoadingView } from '@core/DesignSystem/Loaders/AILoadingView'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { DeckId, FolderId } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { updateAIPromptNotesAction } from '@core/Store/Notes/NotesSlice'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { AIGenerationPromptButton } from './AIGenerationPromptButton'
import { AIGenerationPromptSettings } from './AIGenerationPromptSettings'
import { resetPrompt } from './aiGenerationPromptStore'
import { useAIPromptNotesGeneration } from './useAIPromptNotesGeneration'

type Props = {
  /** The deck that gets the cards. Without it the service creates one, in the folder if given. */
  deckId?: DeckId
  folderId?: FolderId
  onRequestChooseLanguage: (choice: LanguageChoice) => void
  onGenerated: (deck: { deckId: DeckId; deckName: string }) => void
}

/** Asks for a topic and generates cards for it. */
export function AIPromptCardsGeneration({ deckId, folderId, onRequestChooseLanguage, onGenerated }: Props) {
  const styles = useStyles(createStyles)
  const dispatch = useAppDispatch()
  const { generateAIPromptNotes, isGenerating } = useAIPromptNotesGeneration({ initialGenerationNumber: 1 })
  useMount(() => {
    resetPrompt()
    dispatch(updateAIPromptNotesAction([]))
  })

  const generate = () => {
    Keyboard.dismiss()
    generateAIPromptNotes({ deckId, folderId }, onGenerated)
  }
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.form}>
          <View style={styles.card}>
            <AIGenerationPromptSettings
              shouldShowFullSettings
              isGenerating={isGenerating}
              onRequestChooseLanguage={onRequestChooseLanguage}
            />
          </View>
          <AIGenerationPromptButton isGenerating={isGenerating} onPress={generate} style={styles.button} />
        </View>
        {!IS_WEB && <KeyboardSpacer />}
      </ScrollView>
      {isGenerating && <AILoadingView />}
    </>
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    content: {
      flexGrow: 1,
      width: '100%',
      maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH : undefined,
      alignSelf: 'center',
      padding: Spacing.Four,
    },
    // On phones the button stands at the lower edge, or above the keyboard.
    form: { flexGrow: 1, justifyContent: IS_WEB ? 'flex-start' : 'space-between', gap: Spacing.Six },
    card: IS_WEB
      ? { padding: Spacing.Six, borderRadius: Radius.XL, backgroundColor: colors.system.surface }
      : {},
    button: { alignSelf: 'center', minWidth: 179 },
  })
