import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useDeck } from '@core/Store/Decks/hooks/useDeck'
import type { StackScreenProps } from '@react-navigation/stack'

export default function DeckInfoScreen({ route }: StackScreenProps<HomeNavigatorParams, 'DeckInfo'>) {
  const { deckId, shouldReloadDeck = true } = route.params
  const { deck } = useDeck(deckId, shouldReloadDeck ? 'reload_always' : 'load_once')
  const { colors, fonts } = useStyleContext()

  return (
    <BaseScreen>
      <Text style={[fonts.heading.h3, { color: colors.text.primary, padding: 16 }]}>{deck?.name}</Text>
    </BaseScreen>
  )
}
