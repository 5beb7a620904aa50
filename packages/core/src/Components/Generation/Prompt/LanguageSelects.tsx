import type { LanguageChoice } from '@core/Components/Common/SelectionList/SelectionList'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { NotesAPI } from '@core/Store/Notes/NotesAPI'
import { useLoadedData } from '@core/Store/Utils/useLoadedData'
import { StyleSheet, View } from 'react-native'
import { changePrompt, useAIGenerationPromptStore } from './aiGenerationPromptStore'
import { getLanguageName, getLanguagesList } from './languages'
import { SelectInput } from './SelectInput'

type Props = {
  /** The list of sixty languages needs its own screen. */
  onRequestChooseLanguage: (choice: LanguageChoice) => void
}

/** The languages to translate from and to. Without a language model the service offers only a few. */
export function LanguageSelects({ onRequestChooseLanguage }: Props) {
  const { frontSideLanguage, backSideLanguage } = useAIGenerationPromptStore()
  const { data } = useLoadedData(NotesAPI.getAILanguages, 'languages')

  const choose = (title: string, selectedValue: string, onSelect: (language: string) => void) => () =>
    onRequestChooseLanguage({ title, data: getLanguagesList(data?.languages), selectedValue, onSelect })

  const frontTitle = CoreI18n.t('AICardsGeneration_AIPrompt_FrontSide')
  const backTitle = CoreI18n.t('AICardsGeneration_AIPrompt_BackSide')
  return (
    <View style={styles.row}>
      <SelectInput
        title={frontTitle}
        value={getLanguageName(frontSideLanguage)}
        accessibilityLabel="Select front language"
        onPress={choose(frontTitle, frontSideLanguage, language =>
          changePrompt({ frontSideLanguage: language }),
        )}
      />
      <SelectInput
        title={backTitle}
        value={getLanguageName(backSideLanguage)}
        accessibilityLabel="Select back language"
        onPress={choose(backTitle, backSideLanguage, language =>
          changePrompt({ backSideLanguage: language }),
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: Spacing.Two } })
