import { getAlgorithmPresetTitle } from '@core/Components/Deck/Settings/Algorithm/algorithmPresets'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { View } from 'react-native'
import { createStyles } from './createStyles'
import { DeckName } from './DeckName'

export function Header({ deck }: { deck: Deck }) {
  const styles = useStyles(createStyles)
  return (
    <View style={styles.header}>
      <DeckName deck={deck} />
      <Text style={styles.algorithm}>
        {CoreI18n.t('DeckInfo_General_LearningMode_title')} {getAlgorithmPresetTitle(deck.algorithmPreset)}
      </Text>
    </View>
  )
}
