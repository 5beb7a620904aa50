import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { I18n } from '@app/Localisation/I18n'
import { useStreamToast } from '@app/Screens/Generation/useStreamToast'
import { useNoteEditor } from '@app/Screens/Notes/useNoteEditor'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { GeneratedNotesReview } from '@core/Components/Generation/Review/GeneratedNotesReview'
import type { ReviewStep } from '@core/Components/Generation/Review/useNotesReview'
import { AILoadingView } from '@core/DesignSystem/Loaders/AILoadingView'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { activateDeckAction, loadDeckAction } from '@core/Store/Decks/DecksActions'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import { useUpdateDeckName } from '@core/Store/Decks/hooks/useUpdateDeckName'
import { checkIsDeckNameValid } from '@core/Store/Decks/Rules/checkIsDeckNameValid'
import { useLoadImportedNotes } from '@core/Store/Import/hooks/useLoadImportedNotes'
import { selectAIStreamNotes } from '@core/Store/Notes/NotesSelectors'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useRequest } from '@core/Store/Utils/useRequest'
import type { StackScreenProps } from '@react-navigation/stack'
import { DECK_NAME_MAX_LENGTH } from '@rules/limits'
import { useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { useDiscardOnLeave } from './useDiscardOnLeave'

type Props = StackScreenProps<HomeNavigatorParams, 'ImportCardsResult'>

const analytics = AppAnalytics.getInstance()

function logStep(step: ReviewStep, count: number) {
  if (step === 'edited') analytics.logEvent('edit_note_in_ai_doc_gen', { generation_active: false })
  else if (step === 'deleted') analytics.logEvent('delete_note_in_ai_doc_gen', { generation_active: false })
  else if (step === 'selectionDeleted') analytics.logEvent('ai_doc_gen_cards_bulk_deleted', { count })
  else analytics.logEvent('ai_doc_gen_delete_all_cards')
}

/** The imported notes, which the user reviews before saving them. */
export default function ImportCardsResultScreen({ route }: Props) {
  const { source, deckId, isNewlyCreatedDeck, importType = source } = route.params
  const home = useHomeNavigation()
  const { colors } = useTheme()
  const dispatch = useAppDispatch()
  const notes = useAppSelector(selectAIStreamNotes)
  const { deck } = useDeck(deckId)
  const progress = useLoadImportedNotes(route.params)
  const { isImporting, hasFailed } = progress
  const { editNote, dialog } = useNoteEditor(deck)
  const [activateDeck, isActivating] = useRequest(activateDeckAction, { isBlocking: true })
  const { updateDeckName: sendTypedName, isLoading: isNameOnItsWay } = useUpdateDeckName()
  // A separate request for the save button: pressing the button also blurs the name's field, and the request that the
  // field then sends must not disable the button.
  const { updateDeckName: saveName, isLoading: isSavingName } = useUpdateDeckName({ isBlocking: true })
  const [deckName, setDeckName] = useState(route.params.deckName)
  const savedName = useRef(route.params.deckName)
  const areEventsLogged = useRef(false)
  useStreamToast(deckId)

  useEffect(() => {
    // Needed to preview cards.
    dispatch(loadDeckAction({ deckId }))
  }, [dispatch, deckId])

  const release = useDiscardOnLeave({ deckId, isNewlyCreatedDeck, notes, progress })

  const logSaving = () => {
    analytics.logEvent('ai_doc_gen_save_to_deck', { card_count: notes.length })
    if (areEventsLogged.current) return
    areEventsLogged.current = true
    const added = { type: 'created', location: 'ai_pdf', num_cards: notes.length, deck_id: deckId }
    analytics.logEvent('deck_added', added)
    analytics.logEvent('card_imported', { import_type: importType })
    if (notes.length === 0) return
    const card = { card_id: '', deck_id: String(deckId), applied_rich_tool: [], type: 'imported' }
    analytics.logEvent('card_added', card)
  }
  const rename = (send: typeof saveName, onSuccess?: () => void) => {
    const name = deckName.trim()
    const isSaved = name === savedName.current && !isNameOnItsWay
    if (!checkIsDeckNameValid(name) || isSaved) return onSuccess?.()
    send(deckId, name, () => {
      savedName.current = name
      onSuccess?.()
    })
  }
  const finish = () => {
    logSaving()
    release()
    home.resetToRoot(`/decks/${deckId}`)
  }
  const save = () => {
    if (!isNewlyCreatedDeck) return finish()
    rename(saveName, () => activateDeck({ deckId }, { onSuccess: finish }))
  }

  const hasName = source === 'csv' && isNewlyCreatedDeck
  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled" withTabletWrapper>
      <GeneratedNotesReview
        deckId={deckId}
        deck={deck}
        notes={notes}
        title={I18n.t('ImportCardsResult_CardsGenerated', { count: notes.length })}
        header={
          hasName ? (
            <View style={{ padding: Spacing.Four, paddingBottom: 0 }}>
              <TextInput
                testID="import_deck_name"
                textInputStyle={{ backgroundColor: colors.system.surface }}
                title={I18n.t('ImportCardsResult_DeckNameLabel')}
                value={deckName}
                maxLength={DECK_NAME_MAX_LENGTH}
                onChangeText={setDeckName}
                onBlur={() => rename(sendTypedName)}
              />
            </View>
          ) : undefined
        }
        saveButton={{
          title: I18n.t('ImportCardsResult_CTA'),
          accessibilityLabel: 'pdf_ai_cards_save',
          // If the notes fail to load, the user can still keep them instead of losing them with their deck.
          isDisabled: isImporting || (notes.length === 0 && !hasFailed),
          isLoading: isActivating || isSavingName,
          onPress: save,
        }}
        onRequestEditNote={note => editNote(note, () => undefined)}
        onStep={logStep}
      />
      {dialog}
      {isImporting && <AILoadingView />}
    </BaseScreen>
  )
}
