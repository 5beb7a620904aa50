/*
 * Shows a claim above a list of reviews that enter from the first to the last, with the button's
 * footer following them. One start delay and one interval time the whole sequence, and the list's
 * length decides when the footer's turn comes. Behind the button lies a gradient that turns from
 * clear to white and lets touches through.
 */
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { LinearGradient } from 'expo-linear-gradient'
import { View } from 'react-native'
import { OnboardingV4Claim } from '../Layout/OnboardingV4Claim'
import { OnboardingV4Entrance } from '../Layout/OnboardingV4Entrance'
import { OnboardingV4Frame } from '../Layout/OnboardingV4Frame'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { createStyles } from './createStyles'
import { OnboardingV4Review } from './OnboardingV4Review'

/**
 * The review's key doubles as the React key, so it must not repeat. Adding an entry also moves the
 * footer back by one interval.
 */
const REVIEWS = [
  { review: 'OnboardingV4_Diff3_review1', author: 'OnboardingV4_Diff3_author1' },
  { review: 'OnboardingV4_Diff3_review2', author: 'OnboardingV4_Diff3_author2' },
  { review: 'OnboardingV4_Diff3_review3', author: 'OnboardingV4_Diff3_author3' },
  { review: 'OnboardingV4_Diff3_review4', author: 'OnboardingV4_Diff3_author4' },
  { review: 'OnboardingV4_Diff3_review5', author: 'OnboardingV4_Diff3_author5' },
] as const

const FIRST_DELAY = 400
/**
 * Shorter than the 400 an entrance takes, so neighbouring entrances overlap. The five reviews
 * start at 400, 520, 640, 760 and 880, and the footer at 400 + 5 * 120 = 1000.
 */
const INTERVAL = 120

export function OnboardingV4Diff3View({ onRequestNextStep }: { onRequestNextStep: () => void }) {
  const styles = useOnboardingV4Styles(createStyles)
  useLogEventOnMount('view_ob_easy_to_use')
  // The gradient is fully white from 16% of its height on, so only its upper edge fades. The title
  // loses its trailing whitespace before it is passed on.
  return (
    <OnboardingV4Frame
      footerDelay={FIRST_DELAY + REVIEWS.length * INTERVAL}
      footerBackdrop={
        <LinearGradient
          colors={[ColorPrimitive.Transparent, ColorPrimitive.White]}
          locations={[0, 0.16]}
          pointerEvents="none"
          style={styles.fade}
        />
      }
      footer={
        <Button
          accessibilityLabel="onboarding_v4_review_list_cta"
          title={CoreI18n.t('OnboardingV4_ReviewList_letsGo')}
          hapticFeedbackType="medium"
          onPress={onRequestNextStep}
        />
      }
    >
      <OnboardingV4Claim
        title={CoreI18n.t('OnboardingV4_Diff3_title').trimEnd()}
        subtitle={CoreI18n.t('OnboardingV4_Diff3_subtitle')}
      />
      <View style={styles.reviews}>
        {REVIEWS.map(({ review, author }, place) => (
          <OnboardingV4Entrance
            key={review}
            from="above"
            duration={400}
            delay={FIRST_DELAY + place * INTERVAL}
          >
            <OnboardingV4Review review={CoreI18n.t(review)} author={CoreI18n.t(author)} />
          </OnboardingV4Entrance>
        ))}
      </View>
    </OnboardingV4Frame>
  )
}
