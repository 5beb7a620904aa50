import { TaggedText } from '@core/DesignSystem/Text/TaggedText'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { AlgorithmSettings } from '@core/Store/Algorithm/AlgorithmAPI'
import {
  GRADUATED_PHASE_FIELDS,
  type GraduatedPhaseField,
  getFieldText,
} from '@core/Store/Algorithm/graduatedPhase'
import { useAlgorithmAdvancedSettingsStore } from '@core/Store/Algorithm/useAlgorithmAdvancedSettingsStore'
import { StyleSheet, View } from 'react-native'
import { SectionHeader } from './SectionHeader'

const TITLES = {
  easyBonusPercent: 'AlgorithmSettings_easy_bonus',
  intervalModifierPercent: 'AlgorithmSettings_interval_modifier',
  maxIntervalMinutes: 'AlgorithmSettings_max_interval',
} as const satisfies Record<GraduatedPhaseField, string>

/** How the intervals of mastered cards grow. */
export function GraduatedPhaseSection({ settings }: { settings: AlgorithmSettings }) {
  const styles = useStyles(createStyles)
  const typedTexts = useAlgorithmAdvancedSettingsStore.use.typedTexts()
  const { typeText, visitField, commitTypedTexts } = useAlgorithmAdvancedSettingsStore.getState()
  return (
    <View style={styles.section}>
      <SectionHeader title={CoreI18n.t('AlgorithmSettings_graduated_phase')} />
      {GRADUATED_PHASE_FIELDS.map(field => (
        <View key={field} style={styles.field}>
          <TextInput
            title={CoreI18n.t(TITLES[field])}
            value={typedTexts[field] ?? getFieldText(settings, field)}
            keyboardType="numeric"
            rightView={
              <Text style={styles.unit}>
                {field === 'maxIntervalMinutes' ? CoreI18n.t('AlgorithmSettings_days_title') : '%'}
              </Text>
            }
            onChangeText={text => typeText(field, text)}
            onFocus={visitField}
            onBlur={commitTypedTexts}
          />
          <TaggedText style={styles.description} textStyles={{ highlight: styles.highlight }}>
            {CoreI18n.t(`${TITLES[field]}_description`)}
          </TaggedText>
        </View>
      ))}
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    section: { gap: Spacing.Five },
    field: { gap: Spacing.Two },
    unit: { ...fonts.paragraph.medium, color: colors.text.secondary },
    description: { ...fonts.caption.medium, color: colors.text.secondary },
    highlight: { color: colors.colors.blue },
  })
