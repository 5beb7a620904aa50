/*
 * Draws one review card with a row of stars above the text and the author. Screen readers skip the
 * stars, so the rating isn't read out.
 */
import { Text } from '@core/DesignSystem/Text/Text'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { createStyles } from './createStyles'

const STAR = 'M8 .8l2.2 4.6 5 .7-3.6 3.5.9 5L8 12.2l-4.5 2.4.9-5L.8 6.1l5-.7z'

type Props = { review: string; author: string; starCount?: number }

export function OnboardingV4Review({ review, author, starCount = 5 }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  // Each star takes 16 units and a gap of 4, and the 4 taken off is the gap after the last one:
  // five stars are 96 wide. This needs a starCount of at least 1.
  return (
    <View style={styles.review}>
      <Svg aria-hidden width={20 * starCount - 4} height={16}>
        {Array.from({ length: starCount }, (_, place) => place).map(place => (
          <Path
            key={place}
            d={STAR}
            fill={ColorPrimitive.Orange300}
            transform={`translate(${place * 20} 0)`}
          />
        ))}
      </Svg>
      <Text style={styles.reviewText}>{review}</Text>
      <Text style={styles.author}>{author}</Text>
    </View>
  )
}
