import { RadioGroup } from '@core/Components/Common/RadioGroup/RadioGroup'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { ReportDeckReason } from '@core/Store/DeckPublishing/hooks/useReportDeck'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

const REASONS = [
  { reason: ReportDeckReason.problemsWithCards, needsDescription: true },
  { reason: ReportDeckReason.containsInaccurateInformation, needsDescription: false },
  { reason: ReportDeckReason.violatesIntellectualProperty, needsDescription: false },
  { reason: ReportDeckReason.other, needsDescription: true },
] as const

type Props = { onSubmit: (reason: ReportDeckReason, needsDescription: boolean) => void }

export function ReportDeckView({ onSubmit }: Props) {
  const styles = useStyles(createStyles)
  const [selectedIndex, setSelectedIndex] = useState<number>()
  const selected = selectedIndex === undefined ? undefined : REASONS[selectedIndex]
  return (
    <ScrollView contentContainerStyle={styles.view}>
      <View style={styles.reasons}>
        <Text role="heading" aria-level={1} style={styles.title}>
          {CoreI18n.t('DeckSettings_Report_problem_title')}
        </Text>
        <RadioGroup
          withoutHapticFeedback
          options={[
            CoreI18n.t('DeckSettings_Report_problem_Reason_item_1'),
            CoreI18n.t('DeckSettings_Report_problem_Reason_item_2'),
            CoreI18n.t('DeckSettings_Report_problem_Reason_item_3'),
            CoreI18n.t('DeckSettings_Report_problem_Reason_item_4'),
          ]}
          selectedIndex={selectedIndex}
          onChange={setSelectedIndex}
        />
      </View>
      <Button
        type="accent"
        accessibilityLabel="report_deck_report_problem_submit_button"
        title={CoreI18n.t('Common_Continue')}
        isDisabled={!selected}
        onPress={() => selected && onSubmit(selected.reason, selected.needsDescription)}
      />
    </ScrollView>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    view: {
      justifyContent: 'space-between',
      gap: Spacing.Four,
      width: '100%',
      maxWidth: 560,
      alignSelf: 'center',
      padding: Spacing.Four,
    },
    reasons: { gap: Spacing.Four },
    title: { ...fonts.heading.h3, color: colors.text.primary },
  })
