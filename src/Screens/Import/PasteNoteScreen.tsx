import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { I18n } from '@app/Localisation/I18n'
import { useAskBeforeLosing } from '@app/Screens/Common/useAskBeforeLosing'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { usePreload } from '@core/Components/Common/LazyView/preloads'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { BottomGradientContainerView } from '@core/DesignSystem/BottomGradientContainerView/BottomGradientContainerView'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB_DESKTOP } from '@core/Platform/Flags'
import { useImportNotes } from '@core/Store/Import/hooks/useImportNotes'
import { guessFrontBack, parseCsvNotes } from '@core/Store/Import/Tables/parseCsvNotes'
import { getCardsText, getFrontBackText } from '@core/Store/Import/Tables/separators'
import type { StackScreenProps } from '@react-navigation/stack'
import { DECK_NAME_MAX_LENGTH } from '@rules/limits'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { SeparatorPicker } from './SeparatorPicker'
import { CARDS_OPTIONS, FRONT_BACK_OPTIONS } from './separatorOptions'

type Props = StackScreenProps<HomeNavigatorParams, 'PasteNote'>

const TEXT_HEIGHT = 200
const RESULT = [() => import('./ImportCardsResultScreen')]

/** Turns a pasted list into cards. */
export default function PasteNoteScreen({ navigation, route }: Props) {
  const {
    folderId,
    title,
    existingDeckId,
    existingDeckTotalCardsCount = 0,
    importType = 'paste',
  } = route.params
  usePreload(RESULT)
  const { bottom } = useSafeAreaInsets()
  const screenTitle = title ?? I18n.t('PasteNote_Title')
  const field = { backgroundColor: useTheme().colors.system.surface }
  const { importNotes, isImporting } = useImportNotes()
  const [deckName, setDeckName] = useState('')
  const [text, setText] = useState('')
  const [importedText, setImportedText] = useState('')
  useAskBeforeLosing(text.trim() !== '' && text !== importedText && !isImporting)
  const [frontBackType, setFrontBackType] = useState<(typeof FRONT_BACK_OPTIONS)[number]['type']>()
  const [frontBackValue, setFrontBackValue] = useState('')
  const [cardsType, setCardsType] = useState<(typeof CARDS_OPTIONS)[number]['type']>('new_line')
  const [cardsValue, setCardsValue] = useState('')

  const frontBack = frontBackType ? { type: frontBackType, value: frontBackValue } : guessFrontBack(text)
  const cards = { type: cardsType, value: cardsValue }
  const create = () => {
    const notes = parseCsvNotes(text, frontBack, cards)
    if (notes.length === 0) {
      Alert.show({ title: I18n.t('PasteNote_NoCards_Title'), body: I18n.t('PasteNote_NoCards_Body') })
      return
    }
    const name = deckName.trim() || I18n.t('PasteNote_DefaultDeckName')
    importNotes({
      notes,
      deckName: name,
      folderId,
      existingDeck:
        existingDeckId === undefined
          ? undefined
          : { deckId: existingDeckId, totalCardsCount: existingDeckTotalCardsCount },
      onSuccess(result) {
        setImportedText(text)
        navigation.navigate('ImportCardsResult', {
          ...result,
          source: 'csv',
          deckName: name,
          title: screenTitle,
          isNewlyCreatedDeck: existingDeckId === undefined,
          importType,
        })
      },
    })
  }

  const [front, back] = [
    I18n.t('PasteNote_Data_Placeholder_Front'),
    I18n.t('PasteNote_Data_Placeholder_Back'),
  ]
  const example = [1, 2, 3]
    .map(number => `${front} ${number}${getFrontBackText(frontBack) || ','}${back} ${number}`)
    .join(getCardsText(cards) || '\n')
  return (
    <BaseScreen background="gray" safeAreaViewMode="disabled" withTabletWrapper>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: ROOM_FOR_BUTTON + bottom }]}
      >
        {existingDeckId === undefined && (
          <TextInput
            testID="paste_note_deck_name"
            textInputStyle={field}
            title={I18n.t('PasteNote_DeckName_Label')}
            value={deckName}
            maxLength={DECK_NAME_MAX_LENGTH}
            onChangeText={setDeckName}
          />
        )}
        <TextInput
          testID="paste_note_text"
          // A long list scrolls inside the field, so that the separators below stay visible.
          textInputStyle={[field, { maxHeight: 2 * TEXT_HEIGHT }]}
          title={I18n.t('PasteNote_Data_Label')}
          value={text}
          placeholder={example}
          multiline
          autoFocus={IS_WEB_DESKTOP}
          height={TEXT_HEIGHT}
          autoCapitalize="none"
          autoCorrect={false}
          onChangeText={setText}
        />
        <SeparatorPicker
          title={I18n.t('PasteNote_FrontBackSeparator_Label')}
          options={FRONT_BACK_OPTIONS}
          selected={frontBack.type}
          customValue={frontBack.type === 'custom' ? frontBack.value : frontBackValue}
          onSelect={setFrontBackType}
          onCustomValueChange={value => {
            setFrontBackValue(value)
            setFrontBackType('custom')
          }}
        />
        <SeparatorPicker
          title={I18n.t('PasteNote_CardsSeparator_Label')}
          options={CARDS_OPTIONS}
          selected={cardsType}
          customValue={cardsValue}
          onSelect={setCardsType}
          onCustomValueChange={value => {
            setCardsValue(value)
            setCardsType('custom')
          }}
        />
      </ScrollView>
      <BottomGradientContainerView>
        <Button
          title={I18n.t('PasteNote_Create')}
          accessibilityLabel="paste_note_create"
          shape="rounded"
          withBackdrop
          style={styles.button}
          isDisabled={text.trim() === ''}
          isLoading={isImporting}
          onPress={create}
        />
      </BottomGradientContainerView>
    </BaseScreen>
  )
}

const ROOM_FOR_BUTTON = Spacing.TwentyFour

const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: WEB_MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    gap: Spacing.Five,
    padding: Spacing.Four,
  },
  button: { alignSelf: 'center', minWidth: 280, paddingHorizontal: Spacing.Six },
})
