import type { HomeNavigatorParams } from '@app/App/Navigation/HomeNavigatorParams'
import { I18n } from '@app/Localisation/I18n'
import { useOpenedDeck } from '@app/Screens/Deck/useOpenedDeck'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { OfflineLearningCell } from '@core/Components/Offline/OfflineLearning/OfflineLearningCell'
import { OfflineLearningVectorImage } from '@core/Components/Offline/OfflineLearning/OfflineLearningVectorImage'
import { InfoIcon } from '@core/DesignSystem/Icons/Glyphs'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { AlgorithmType } from '@core/Models/DeckEnums'
import type { StackScreenProps } from '@react-navigation/stack'
import { StyleSheet, View } from 'react-native'

export default function OfflineLearningScreen({
  route,
}: StackScreenProps<HomeNavigatorParams, 'OfflineLearning'>) {
  const styles = useStyles(createStyles)
  const { deck } = useOpenedDeck(route.params.deckId)
  if (!deck) return <BaseScreen background="gray" />

  return (
    <BaseScreen
      background="gray"
      withTabletWrapper
      tabletWrapperProps={{ isBordered: true, isBorderedTransparent: true }}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <GroupedSectionView isSingle isLast>
          <OfflineLearningCell deck={deck} />
        </GroupedSectionView>
        {deck.algorithmType !== AlgorithmType.spacedRepetition && (
          <View style={styles.note}>
            <InfoIcon size={20} colorToken="system.onSurfaceSecondary" />
            <Text style={styles.noteText}>{I18n.t('DeckSettings_OfflineLearning_AlgorithmInfo')}</Text>
          </View>
        )}
        <Text style={styles.text}>{I18n.t('DeckSettings_OfflineLearning_CardsLimit')}</Text>
        <View style={styles.image}>
          <OfflineLearningVectorImage />
        </View>
      </ScrollView>
    </BaseScreen>
  )
}

const createStyles = ({ colors, fonts, isPhone }: StyleContext) =>
  StyleSheet.create({
    content: { gap: Spacing.Six, padding: isPhone ? Spacing.Four : Spacing.Zero },
    note: { flexDirection: 'row', gap: Spacing.Two },
    noteText: { ...fonts.paragraph.small, flex: 1, color: colors.text.secondary },
    text: { ...fonts.paragraph.small, color: colors.text.primary },
    image: { alignSelf: 'center' },
  })
