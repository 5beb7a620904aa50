import type { Card } from '@core/Models/Card'
import type { Deck } from '@core/Models/Deck'
import { useEffect, useState } from 'react'
import { Text, View, type ViewStyle } from 'react-native'
import { getSpokenSide } from './getSpokenSide'

/** Browsers and phones use different props for the language. */
const getLanguageProps = (language: string | null | undefined): object =>
  language ? { lang: language, accessibilityLanguage: language } : {}

/** Milliseconds. Screen readers announce only changes of a region that already exists. */
const DELAY = 200

type Props = { card: Card; deck: Deck; isAnswerShown: boolean }

/** Announces the visible side to screen readers, which do not read the card's page by themselves. */
export function SpokenSide({ card, deck, isAnswerShown }: Props) {
  const [parts, setParts] = useState<ReturnType<typeof getSpokenSide>>([])
  useEffect(() => {
    const timer = setTimeout(() => setParts(getSpokenSide(card, isAnswerShown)), DELAY)
    return () => clearTimeout(timer)
  }, [card, isAnswerShown])
  const languages = { front: deck.ttsFrontSideLanguage, back: deck.ttsBackSideLanguage }
  return (
    <View aria-live="polite" style={HIDDEN}>
      {parts.map(({ text, side }) => (
        <Text key={`${side}`} {...getLanguageProps(side && languages[side])}>
          {text}
        </Text>
      ))}
    </View>
  )
}

const HIDDEN: ViewStyle = { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 }
