import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { ImportInformationBulletin } from '@core/Components/Import/ImportInformationBulletin'
import type { InstructedImport } from '@core/Components/Import/importSources'
import { useUploadDeckFile } from '@core/Components/Import/useUploadDeckFile'
import { AIIcon, CardsIcon, CardsToStudyIcon, MyDecksIcon, TableIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { QuickButton } from './QuickButton'

const SOURCES = [
  {
    type: 'anki',
    label: 'Import from Anki',
    title: 'Decks_ExperimentEmptyPlaceholder_Anki',
    icon: MyDecksIcon,
  },
  {
    type: 'csv',
    label: 'Import from Excel/CSV',
    title: 'Decks_ExperimentEmptyPlaceholder_ExcelCSV',
    icon: TableIcon,
  },
  {
    type: 'quizlet',
    label: 'Import from Quizlet',
    title: 'Decks_ExperimentEmptyPlaceholder_Quizlet',
    icon: CardsIcon,
  },
] as const

type Props = { onCreateNewPress: () => void; onGeneratePress: () => void }

/** The first steps for users without decks, on phones, in an experiment that puts imports first. */
export function ExperimentEmptyPlaceholder({ onCreateNewPress, onGeneratePress }: Props) {
  const hasAIFeatures = useIsExperimentEnabled('ai_features')
  const uploadDeckFile = useUploadDeckFile()
  const informationRef = useRef<PresentableHandle<InstructedImport>>(null)
  const log = (type: string, act: () => void) => () => {
    AppAnalytics.getInstance().logEvent('nms_click', { type })
    act()
  }
  const startImport = (type: 'anki' | InstructedImport) => {
    if (type === 'anki') uploadDeckFile({ location: 'empty_placeholder' })
    else informationRef.current?.show(type)
  }
  return (
    <ScrollView contentContainerStyle={styles.container}>
      <View style={styles.section}>
        <SectionTitle title={CoreI18n.t('Decks_ExperimentEmptyPlaceholder_ImportDecks')} />
        <View style={styles.tiles}>
          {SOURCES.map(({ type, label, title, icon }) => (
            <View key={type} style={styles.tile}>
              <QuickButton
                isTile
                accessibilityLabel={label}
                title={CoreI18n.t(title)}
                icon={icon}
                onPress={log(type, () => startImport(type))}
              />
            </View>
          ))}
        </View>
      </View>
      <View style={styles.section}>
        <SectionTitle title={CoreI18n.t('Decks_ExperimentEmptyPlaceholder_CreateCards')} />
        {hasAIFeatures && (
          <QuickButton
            isHighlighted
            accessibilityLabel="Generate cards from a file"
            title={CoreI18n.t('Decks_ExperimentEmptyPlaceholder_GenerateCardsFromFile')}
            icon={AIIcon}
            onPress={log('from_file', onGeneratePress)}
          />
        )}
        <QuickButton
          accessibilityLabel="Create cards manually"
          title={CoreI18n.t('Decks_ExperimentEmptyPlaceholder_CreateCardsManually')}
          icon={CardsToStudyIcon}
          onPress={log('create_manually', onCreateNewPress)}
        />
      </View>
      <ImportInformationBulletin ref={informationRef} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 640,
    gap: Spacing.Six,
    padding: Spacing.Four,
  },
  section: { gap: Spacing.Two },
  tiles: { flexDirection: 'row', gap: Spacing.One },
  tile: { flex: 1 },
})
