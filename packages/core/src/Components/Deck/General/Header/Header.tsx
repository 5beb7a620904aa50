import { AlgorithmPresetBulletin } from '@core/Components/Deck/Settings/Algorithm/AlgorithmPresetBulletin'
import { getAlgorithmPresetTitle } from '@core/Components/Deck/Settings/Algorithm/algorithmPresets'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { useRef } from 'react'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { DeckName } from './DeckName'

export function Header({ deck }: { deck: Deck }) {
  const styles = useStyles(createStyles)
  const presetRef = useRef<PresentableHandle<undefined>>(null)
  const choosePreset = () =>
    deck.isRootDeck
      ? presetRef.current?.show()
      : Alert.show({
          title: CoreI18n.t('DeckInfo_change_learning_mode_disabled_title'),
          body: CoreI18n.t('DeckInfo_change_learning_mode_disabled_body'),
        })
  return (
    <View style={styles.header}>
      <DeckName deck={deck} />
      <View style={styles.algorithm}>
        <Text style={styles.algorithmCaption}>{CoreI18n.t('DeckInfo_General_LearningMode_title')}</Text>
        <TouchableOpacity
          testID="deck_general_algorithm_preset_selection_button"
          style={styles.algorithmButton}
          onPress={choosePreset}
        >
          <Text style={styles.algorithmTitle}>{getAlgorithmPresetTitle(deck.algorithmPreset)}</Text>
          <InfoIcon size={16} colorToken="system.primary" />
        </TouchableOpacity>
      </View>
      <AlgorithmPresetBulletin ref={presetRef} deck={deck} source="deck_general" />
    </View>
  )
}
