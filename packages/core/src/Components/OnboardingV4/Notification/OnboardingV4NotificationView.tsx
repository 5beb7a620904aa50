import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useEffect, useState } from 'react'
import { OnboardingV4Claim } from '../Layout/OnboardingV4Claim'
import { OnboardingV4Entrance } from '../Layout/OnboardingV4Entrance'
import { OnboardingV4Frame } from '../Layout/OnboardingV4Frame'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { BELL_DURATION, BellArt } from './BellArt'
import { createStyles } from './createStyles'
import { OnboardingV4PushNotification } from './OnboardingV4PushNotification'

type Props = {
  /** False during the step's entrance. */
  isReady: boolean
  onAllow: () => void
  onPostpone: () => void
}

function useHasBellRung(isReady: boolean): boolean {
  const isMotionReduced = useReducedMotion()
  const [hasRung, setHasRung] = useState(isMotionReduced)
  useEffect(() => {
    if (!isReady) return
    const timer = setTimeout(() => setHasRung(true), BELL_DURATION)
    return () => clearTimeout(timer)
  }, [isReady])
  return hasRung
}

export function OnboardingV4NotificationView({ isReady, onAllow, onPostpone }: Props) {
  const styles = useOnboardingV4Styles(createStyles)
  const hasBellRung = useHasBellRung(isReady)
  useLogEventOnMount('view_ob_notification')

  return (
    <OnboardingV4Frame
      backdrop={isReady && <BellArt width={styles.bell.width} style={styles.bell} />}
      footer={
        <>
          <Button
            accessibilityLabel="onboarding_v4_allow_notifications"
            title={CoreI18n.t('OnboardingV4_Notification_allowButton')}
            hapticFeedbackType="medium"
            onPress={onAllow}
          />
          <Button
            type="tertiary"
            size="small"
            accessibilityLabel="onboarding_v4_maybe_later"
            title={CoreI18n.t('OnboardingV4_Notification_laterButton')}
            titleStyle={styles.later}
            hapticFeedbackType="medium"
            onPress={onPostpone}
          />
        </>
      }
    >
      <OnboardingV4Claim
        title={CoreI18n.t('OnboardingV4_Notification_title')}
        subtitle={CoreI18n.t('OnboardingV4_Notification_subtitle')}
      />
      {hasBellRung && (
        <OnboardingV4Entrance from="below" duration={400} style={styles.sample}>
          <OnboardingV4PushNotification
            title={CoreI18n.t('OnboardingV4_Notification_pushTitle')}
            body={CoreI18n.t('OnboardingV4_Notification_pushBody')}
          />
        </OnboardingV4Entrance>
      )}
    </OnboardingV4Frame>
  )
}
