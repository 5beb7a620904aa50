import { DeckDownloadIndicator } from '@core/Components/Offline/DownloadIndicator/DeckDownloadIndicator'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SpacedRepetitionDeck } from '@core/Models/Deck'
import { IS_NATIVE } from '@core/Platform/Flags'
import { useIsNonWebInOffline } from '@core/Services/Connectivity/useIsNonWebInOffline'
import { loadDeckAction } from '@core/Store/Decks/DecksActions'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'
import { useGetOfflineCardsAvailableToStudy } from '@core/Store/Offline/hooks/useGetOfflineCardsAvailableToStudy'
import { useAppDispatch } from '@core/Store/Utils/useAppDispatch'
import { StyleSheet, View } from 'react-native'
import { CardsForTodayView } from './CardsForToday/CardsForTodayView'
import { createSharedStyles } from './createSharedStyles'
import { CardsNextAppearView } from './NextCard/CardsNextAppearView'
import { AllDoneIcon } from './Pictures/AllDoneIcon'
import { StudyOfflineOnlyFromMainDeckIcon } from './Pictures/StudyOfflineOnlyFromMainDeckIcon'
import { useIsStudiedFromMainDeck } from './useIsStudiedFromMainDeck'

type StudyOfflineOnlyFromMainDeckViewProps = { rootDeckName: string; onRootDeckNamePress: () => void }

function StudyOfflineOnlyFromMainDeckView({
  rootDeckName,
  onRootDeckNamePress,
}: StudyOfflineOnlyFromMainDeckViewProps) {
  const styles = useStyles(createMessageStyles)
  return (
    <View style={styles.container}>
      <StudyOfflineOnlyFromMainDeckIcon />
      <Text style={styles.text}>
        {CoreI18n.t('DeckInfo_General_CardsForToday_StudyOfflineOnlyFromMainDeck_Title')}
      </Text>
      <Text style={styles.link} onPress={onRootDeckNamePress}>
        {rootDeckName}
      </Text>
    </View>
  )
}

/** Shown when all downloaded cards are studied. */
function OfflineLearningCompleteView() {
  const styles = useStyles(createMessageStyles)
  return (
    <View style={styles.container}>
      <AllDoneIcon />
      <Text style={styles.title}>{CoreI18n.t('DeckInfo_General_TimeUntilNextCard_allDoneForNow')}</Text>
      <Text style={styles.text}>
        {CoreI18n.t('DeckInfo_General_CardsForToday_OfflineLearningComplete_Title')}
      </Text>
    </View>
  )
}

type Props = {
  deck: SpacedRepetitionDeck
  isNothingToLearn: boolean
  isRequestingLearn: boolean
  onRequestLearn: () => void
  onRootDeckNamePress: () => void
}

/** Offline, only downloaded cards can be studied. */
function useStudyState(deck: SpacedRepetitionDeck, isNothingToLearnOnline: boolean) {
  const isOffline = useIsNonWebInOffline() && deck.offlineModeEnabled
  const { offlineAvailableCardsToStudy, getOfflineAvailableCardsToStudy } =
    useGetOfflineCardsAvailableToStudy(deck)
  const isNothingToLearn = isOffline ? offlineAvailableCardsToStudy?.length === 0 : isNothingToLearnOnline
  return { isOffline, isNothingToLearn, countCards: getOfflineAvailableCardsToStudy }
}

export function GeneralSpacedRepetition({ deck, isNothingToLearn: isNothingToLearnOnline, ...props }: Props) {
  const styles = useStyles(createSharedStyles)
  const dispatch = useAppDispatch()
  const rootDeck = useRootDeck(deck)
  const isStudiedFromMainDeck = useIsStudiedFromMainDeck(deck)
  const { isOffline, isNothingToLearn, countCards } = useStudyState(deck, isNothingToLearnOnline)

  const downloadMark = IS_NATIVE && deck.offlineModeEnabled && (
    <View style={indicatorStyles.corner}>
      {/* The cards of nested decks are downloaded with the top deck. */}
      <DeckDownloadIndicator deckId={rootDeck?.id ?? deck.id} size="small" />
    </View>
  )

  if (isStudiedFromMainDeck) {
    return (
      <View style={styles.container}>
        {downloadMark}
        <StudyOfflineOnlyFromMainDeckView
          rootDeckName={rootDeck?.name ?? ''}
          onRootDeckNamePress={props.onRootDeckNamePress}
        />
      </View>
    )
  }

  const renderState = () => {
    if (deck.nextCardAppearsAt !== null) {
      const { id, nextCardAppearsAt } = deck
      const reload = () => {
        dispatch(loadDeckAction({ deckId: id }))
        if (isOffline) countCards()
      }
      return <CardsNextAppearView nextCardAppearsAt={nextCardAppearsAt} onCountdownFinish={reload} />
    }
    return isOffline && isNothingToLearn ? <OfflineLearningCompleteView /> : <CardsForTodayView deck={deck} />
  }

  return (
    <View style={styles.container}>
      {downloadMark}
      <View style={styles.content}>{renderState()}</View>
      <Button
        accessibilityLabel="deck_general_spaced_repetition_request_learn_button"
        title={CoreI18n.t('DeckInfo_General_cta')}
        isDisabled={isNothingToLearn}
        isLoading={props.isRequestingLearn}
        shortcutType={ShortcutType.StudyCards}
        isNativeShortcutEnabled
        style={styles.button}
        onPress={props.onRequestLearn}
      />
    </View>
  )
}

const indicatorStyles = StyleSheet.create({
  corner: { position: 'absolute', top: Spacing.Four, right: Spacing.Four },
})

const createMessageStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: { alignItems: 'center', gap: Spacing.Two, paddingVertical: Spacing.Two },
    title: { ...fonts.heading.h3, color: colors.text.primary, textAlign: 'center' },
    text: { ...fonts.paragraph.small, color: colors.text.secondary, textAlign: 'center' },
    link: { ...fonts.button.medium, color: colors.system.primary, textAlign: 'center' },
  })
