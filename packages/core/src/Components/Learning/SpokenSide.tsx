import { Announcement } from '@core/Components/Common/Announcement/Announcement'
import type { BuilderPreviewCard } from '@core/Models/Card'
import type { Deck } from '@core/Models/Deck'
import { Untranslated } from '@core/Platform/Untranslated'
import { useMemo } from 'react'
import { Text } from 'react-native'
import { getSpokenSide } from './getSpokenSide'

/** Browsers and phones use different props for the language. */
const getLanguageProps = (language: string | null | undefined): object =>
  language ? { lang: language, accessibilityLanguage: language } : {}

type Props = { card: BuilderPreviewCard; deck: Deck; isAnswerShown: boolean }

/** Announces the visible side to screen readers, which do not read the card's page by themselves. */
export function SpokenSide({ card, deck, isAnswerShown }: Props) {
  const { ttsFrontSideLanguage: front, ttsBackSideLanguage: back } = deck
  const texts = useMemo(() => {
    const languages = { front, back }
    return getSpokenSide(card, isAnswerShown).map(({ text, side }) => (
      <Text key={`${side}`} {...getLanguageProps(side && languages[side])}>
        {text}
      </Text>
    ))
  }, [card, isAnswerShown, front, back])
  return (
    <Untranslated>
      {/* Says each side, also one with the words of the last: the reversed card asks with the former answer. */}
      <Announcement key={`${card.id} ${isAnswerShown}`}>{texts}</Announcement>
    </Untranslated>
  )
}
