import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { SpacedRepetitionDeck } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { updateCPDAction } from '@core/Store/Decks/DecksActions'
import { CPDType } from '@core/Store/Decks/getCPDConfiguration'
import { useRequest } from '@core/Store/Utils/useRequest'
import { keepDigits, readNumber } from '@core/Utils/digits'
import { DAILY_LIMITS } from '@rules/studySettings'
import { useRef, useState } from 'react'
import { type TextInput as PlatformTextInput, StyleSheet, View } from 'react-native'

/** The suggestion for a deck without a limit. */
const INITIAL_CPD = 20

const TEXTS = {
  [CPDType.newCardsPerDay]: {
    title: 'Decks_CardsPerDayBulletin_title_2',
    event: 'deck_algorithm_new_cards_limit_changed',
  },
  [CPDType.maxCardsPerDay]: {
    title: 'Decks_CardsPerDayBulletin_max_cards_per_day_title',
    event: 'deck_algorithm_max_cards_limit_changed',
  },
} as const

type Props = { isVisible: boolean; onClose: () => void; data?: CPDType; deck: SpacedRepetitionDeck }

/** Asks for one of the two daily limits of a deck. */
export const DeckCardsPerDayBulletin = makePresentable(function DeckCardsPerDayBulletin(props: Props) {
  const { isVisible, onClose, data: type = CPDType.newCardsPerDay, deck } = props
  const styles = useStyles(createStyles)
  const inputRef = useRef<PlatformTextInput>(null)
  const [updateCPD, isLoading] = useRequest(updateCPDAction)

  const isForNewCards = type === CPDType.newCardsPerDay
  const { newCards, maxCards } = deck.configuration
  const limit = isForNewCards ? newCards.newCardsPerDay : maxCards.maxCardsPerDay
  const [text, setText] = useState(`${limit ?? INITIAL_CPD}`)

  const number = readNumber(text)
  const save = () => {
    const onSuccess = () => {
      AppAnalytics.getInstance().logEvent(TEXTS[type].event, { number })
      onClose()
    }
    if (!isLoading) updateCPD({ deck, cpd: number, type }, { onSuccess })
  }
  return (
    <Bulletin
      accessibilityLabel={CoreI18n.t(TEXTS[type].title)}
      isVisible={isVisible}
      onClose={onClose}
      onShow={() => inputRef.current?.focus()}
      isSwipeDisabled
      shouldForceEnableContentTopPadding
      withScrollView
    >
      <TabletWrapper withoutFlex>
        <View style={styles.content}>
          <Text role="heading" style={styles.title}>
            {CoreI18n.t(TEXTS[type].title)}
          </Text>
          {isForNewCards && (
            <Text style={styles.subtitle}>{CoreI18n.t('Decks_CardsPerDayBulletin_subtitle')}</Text>
          )}
          <TextInput
            textInputRef={inputRef}
            aria-label={CoreI18n.t(TEXTS[type].title)}
            testID="cards_per_day"
            autoFocus={IS_WEB}
            selectTextOnFocus
            value={text}
            keyboardType="number-pad"
            returnKeyType="done"
            style={styles.field}
            textInputStyle={styles.number}
            // Separators are removed before the text is cut: otherwise a pasted 1,000,000 would become another number.
            onChangeText={typed => setText(keepDigits(typed).slice(0, `${DAILY_LIMITS[type].to}`.length))}
            onSubmitEditing={save}
          />
          {isForNewCards && (
            <Text style={styles.subtitle}>
              {CoreI18n.t('Decks_CardsPerDayBulletin_cpm', { cpm: number * 30 })}
            </Text>
          )}
          <Button
            accessibilityLabel="save_cards_per_day_button"
            title={CoreI18n.t('Common_Save')}
            isLoading={isLoading}
            onPress={save}
          />
        </View>
      </TabletWrapper>
    </Bulletin>
  )
})

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    content: { alignItems: 'center', gap: Spacing.Four },
    title: { ...fonts.heading.h3, color: colors.text.primary, textAlign: 'center' },
    subtitle: { ...fonts.paragraph.small, color: colors.text.secondary, textAlign: 'center' },
    field: { width: 125 },
    number: { ...fonts.heading.h1, lineHeight: undefined, textAlign: 'center' },
  })
