import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { TouchableOpacity } from '@core/DesignSystem/Buttons/TouchableOpacity/TouchableOpacity'
import { CloseIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { PlusIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { TaggedText } from '@core/DesignSystem/Text/TaggedText'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import {
  formatMinutesToDuration,
  parseSteps,
  removeStep,
  type StepsText,
  setStep,
} from '@core/Store/Algorithm/learningSteps'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddReviewBulletin, type EditedStep } from './AddReviewBulletin'
import { SectionHeader } from './SectionHeader'

type Props = { steps: StepsText; isLoading: boolean; onChange: (steps: StepsText) => void }

/** The intervals of a card until it is mastered. */
export function LearningPhaseSection({ steps, isLoading, onChange }: Props) {
  const styles = useStyles(createStyles)
  const sheetRef = useRef<PresentableHandle<EditedStep>>(null)
  const durations = parseSteps(steps)
  return (
    <View style={styles.section}>
      <SectionHeader
        title={CoreI18n.t('AlgorithmSettings_learning_phase')}
        subtitle={CoreI18n.t('AlgorithmSettings_learning_steps')}
      />
      <TaggedText style={styles.description} textStyles={{ highlight: styles.highlight }}>
        {CoreI18n.t('AlgorithmSettings_learning_phase_description')}
      </TaggedText>
      {durations.map((minutes, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its position alone.
        <View key={index} style={styles.step}>
          <TouchableOpacity
            accessibilityLabel="algorithm_settings_review_cell"
            style={styles.texts}
            onPress={() => sheetRef.current?.show({ index, minutes })}
          >
            <Text style={styles.number}>
              {CoreI18n.t('AlgorithmSettings_add_review_title', { reviewNumber: index + 1 })}:
            </Text>
            <Text numberOfLines={1} style={styles.duration}>
              {formatMinutesToDuration(minutes)}
            </Text>
          </TouchableOpacity>
          {index > 0 && (
            <IconButton
              type="quietFade"
              size="small"
              icon={CloseIcon}
              accessibilityLabel="close_button"
              spokenName={CoreI18n.t('Common_Delete')}
              onPress={() => onChange(removeStep(steps, index))}
            />
          )}
        </View>
      ))}
      <Button
        accessibilityLabel="add_review_button"
        title={CoreI18n.t('AlgorithmSettings_learning_phase_add_button')}
        icon={PlusIcon}
        type="secondary"
        size="small"
        isLoading={isLoading}
        style={styles.add}
        onPress={() => sheetRef.current?.show({ index: durations.length })}
      />
      <AddReviewBulletin
        ref={sheetRef}
        onSave={(index, minutes) => onChange(setStep(steps, minutes, index))}
      />
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    section: { gap: Spacing.Three },
    description: { ...fonts.caption.medium, color: colors.text.secondary },
    highlight: { color: colors.colors.green },
    step: {
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: Spacing.Five,
      borderRadius: Radius.M,
      backgroundColor: colors.elements.input,
    },
    texts: {
      flex: 1,
      flexDirection: 'row',
      // Large text does not fit beside the number.
      flexWrap: 'wrap',
      alignContent: 'center',
      alignItems: 'center',
      columnGap: Spacing.Two,
      minHeight: Spacing.Sixteen,
      paddingLeft: Spacing.Five,
      borderRadius: Radius.M,
    },
    number: { ...fonts.paragraph.medium, color: colors.text.primary },
    duration: { ...fonts.paragraph.medium, color: colors.system.primary },
    add: { alignSelf: 'flex-start' },
  })
