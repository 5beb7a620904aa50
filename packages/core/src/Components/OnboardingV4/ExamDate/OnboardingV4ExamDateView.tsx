/*
 * Asks for the date of the exam or deadline and counts the days to it. The picked date lives in
 * local state and drives the picker and the countdown; the store gets it only when the user
 * confirms. Both buttons write to the store first and request the next step last, so that step
 * finds the answer already there.
 */
import { Seconds } from '@core/Config/Seconds'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { Text } from '@core/DesignSystem/Text/Text'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { V4Purpose } from '@core/Models/Onboarding'
import { useLogEventOnMount } from '@core/Services/Analytics/hooks/useLogEventOnMount'
import { useState } from 'react'
import { View } from 'react-native'
import { useOnboardingV4Store } from '../Answers/useOnboardingV4Store'
import { FireIcon } from '../Icons/OnboardingV4Icons'
import { OnboardingV4Entrance } from '../Layout/OnboardingV4Entrance'
import { OnboardingV4QuestionLayout } from '../Layout/OnboardingV4QuestionLayout'
import { useOnboardingV4Styles } from '../Layout/useOnboardingV4Styles'
import { createStyles } from './createStyles'
import { getFirstExamDate } from './getFirstExamDate'
import { SpinnerDatePicker } from './SpinnerDatePicker'

const DAY = Seconds.calculate(Seconds.InDay)
/**
 * Works on a copy, because setHours changes the date it is called on and this one is React state.
 * The result is a timestamp at local midnight, so the time of day doesn't count: 23:00 today and
 * 01:00 tomorrow are one day apart.
 */
const getMidnight = (date: Date) => new Date(date).setHours(0, 0, 0, 0)
/** Rounded, since days with a clock change have 23 or 25 hours. */
const countDaysTo = (date: Date) =>
  Math.max(Math.round((getMidnight(date) - getMidnight(new Date())) / DAY), 0)

export function OnboardingV4ExamDateView({ onRequestNextStep }: { onRequestNextStep: () => void }) {
  const styles = useOnboardingV4Styles(createStyles)
  // Decides only the title: general learning has a deadline, other purposes an exam.
  const purpose = useOnboardingV4Store.use.purpose()
  // Read once, when the step mounts, so an earlier answer is the starting point and later changes
  // in the store don't move the picker.
  const [date, setDate] = useState(() => getFirstExamDate(useOnboardingV4Store.getState().examDate))
  useLogEventOnMount('view_ob_target_date')

  const choose = () => {
    const { setExamDate, setIsExamDateSkipped } = useOnboardingV4Store.getState()
    setExamDate(date)
    // Undoes an earlier skip, in case the user came back and chose a date after all.
    setIsExamDateSkipped(false)
    onRequestNextStep()
  }
  const skip = () => {
    // Leaves the stored exam date as it was and drops the one in the picker. A date may therefore
    // still be stored after a skip, and only this flag tells the two cases apart.
    useOnboardingV4Store.getState().setIsExamDateSkipped(true)
    onRequestNextStep()
  }

  // The countdown is worked out anew at each render, so it follows the picker before anything is
  // saved. Today and past dates both show 0.
  return (
    <OnboardingV4QuestionLayout
      title={CoreI18n.t(
        purpose === V4Purpose.generalLearning
          ? 'OnboardingV4_ExamDate_title_deadline'
          : 'OnboardingV4_ExamDate_title_exam',
      )}
      footer={
        <>
          <Button
            accessibilityLabel="onboarding_v4_exam_date_next"
            title={CoreI18n.t('OnboardingV4_ExamDate_next')}
            hapticFeedbackType="medium"
            onPress={choose}
          />
          <Button
            type="tertiary"
            size="small"
            accessibilityLabel="onboarding_v4_exam_date_skip"
            title={CoreI18n.t('OnboardingV4_ExamDate_skip')}
            titleStyle={styles.skip}
            hapticFeedbackType="medium"
            onPress={skip}
          />
        </>
      }
    >
      <OnboardingV4Entrance from="above" duration={600} delay={200} style={styles.question}>
        <SpinnerDatePicker date={date} onDateChange={setDate} />
        <OnboardingV4Entrance from="above" duration={400} delay={400}>
          <View style={styles.countdown}>
            <FireIcon size={40} />
            <View style={styles.countdownText}>
              <Text role="status" style={styles.daysToGo}>
                {CoreI18n.t('OnboardingV4_ExamDate_daysToGo', { daysToGo: countDaysTo(date) })}
              </Text>
              <Text style={styles.encouragement}>{CoreI18n.t('OnboardingV4_ExamDate_subtitle')}</Text>
            </View>
          </View>
        </OnboardingV4Entrance>
      </OnboardingV4Entrance>
    </OnboardingV4QuestionLayout>
  )
}
