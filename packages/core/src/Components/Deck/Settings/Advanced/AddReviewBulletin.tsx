import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import {
  type DurationTexts,
  NO_DURATION,
  parseDurationToDaysHoursMinutes,
  toMinutes,
} from '@core/Store/Algorithm/learningSteps'
import { keepDigits } from '@core/Utils/digits'
import { useRef, useState } from 'react'
import { type TextInput as PlatformTextInput, StyleSheet, View } from 'react-native'

/** The maximum digits match the service's limits. */
const FIELDS = [
  { part: 'days', title: 'AlgorithmSettings_add_review_days_title', maxDigits: 3 },
  { part: 'hours', title: 'AlgorithmSettings_add_review_hours_title', maxDigits: 4 },
  { part: 'minutes', title: 'AlgorithmSettings_add_review_minutes_title', maxDigits: 5 },
] as const

/** A learning step by its position in the list. A new one has no minutes yet. */
export type EditedStep = { index: number; minutes?: number }

type Props = {
  isVisible: boolean
  onClose: () => void
  data?: EditedStep
  onSave: (index: number, minutes: number) => void
}

/** Asks for the duration of a learning step. */
export const AddReviewBulletin = makePresentable(function AddReviewBulletin(props: Props) {
  const { isVisible, onClose, data: step, onSave } = props
  const minutesRef = useRef<PlatformTextInput>(null)
  const [texts, setTexts] = useState<DurationTexts>(
    step?.minutes ? parseDurationToDaysHoursMinutes(step.minutes) : NO_DURATION,
  )

  const isEmpty = Object.values(texts).every(text => text === '')
  const save = () => {
    if (!step || isEmpty) return
    onSave(step.index, toMinutes(texts))
    onClose()
  }
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      onShow={() => minutesRef.current?.focus()}
      title={CoreI18n.t('AlgorithmSettings_add_review_title', { reviewNumber: (step?.index ?? 0) + 1 })}
      withScrollView
    >
      <View style={styles.fields}>
        {FIELDS.map(({ part, title, maxDigits }) => (
          <TextInput
            key={part}
            textInputRef={part === 'minutes' ? minutesRef : undefined}
            selectTextOnFocus
            title={CoreI18n.t(title)}
            value={texts[part]}
            keyboardType="number-pad"
            style={styles.field}
            onChangeText={text =>
              setTexts(others => ({ ...others, [part]: keepDigits(text).slice(0, maxDigits) }))
            }
            onSubmitEditing={save}
          />
        ))}
      </View>
      <Button
        accessibilityLabel="add_review_button"
        title={CoreI18n.t(step?.minutes ? 'Common_Save' : 'Common_Add')}
        isDisabled={isEmpty}
        onPress={save}
      />
    </Bulletin>
  )
})

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: Spacing.Four, marginBottom: Spacing.Six },
  field: { flex: 1 },
})
