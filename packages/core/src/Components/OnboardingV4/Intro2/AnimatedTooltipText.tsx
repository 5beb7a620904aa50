import { Text } from '@core/DesignSystem/Text/Text'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useEffect, useMemo, useState } from 'react'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { createStyles } from './createStyles'

type Token = { type: 'break' } | { type: 'word'; text: string; index: number }

/** The words of a text in order, each with the space before it. */
function splitIntoWords(text: string): Token[] {
  let index = 0
  return text.split('\n').flatMap((line, lineIndex) => {
    const words = line.split(' ').map((word, place): Token => {
      const token = { type: 'word' as const, text: place ? ` ${word}` : word, index }
      index += 1
      return token
    })
    return lineIndex ? [{ type: 'break' }, ...words] : words
  })
}

const MILLISECONDS_PER_WORD = 75

/** Appears word by word. Its full size is reserved from the start. */
export function AnimatedTooltipText({ shouldAnimate }: { shouldAnimate: boolean }) {
  const styles = useOnboardingV4Styles(createStyles)
  const text = CoreI18n.t('OnboardingV4_Intro2_tooltip')
  const tokens = useMemo(() => splitIntoWords(text), [text])
  const wordCount = tokens.filter(({ type }) => type === 'word').length
  const [revealedCount, setRevealedCount] = useState(shouldAnimate ? 0 : wordCount)

  useEffect(() => {
    if (!shouldAnimate || revealedCount >= wordCount) return
    const timer = setTimeout(() => setRevealedCount(revealedCount + 1), MILLISECONDS_PER_WORD)
    return () => clearTimeout(timer)
  }, [shouldAnimate, revealedCount, wordCount])

  return (
    <Text role="heading" aria-level={1} style={styles.text}>
      {tokens.map((token, place) =>
        token.type === 'break' ? (
          '\n'
        ) : (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: the words of a text never change places
            key={place}
            style={token.index >= revealedCount && styles.hiddenWord}
          >
            {token.text}
          </Text>
        ),
      )}
    </Text>
  )
}
