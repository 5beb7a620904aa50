import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { SegmentedControl } from '@core/Components/Common/SegmentedControl/SegmentedControl'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Text } from '@core/DesignSystem/Text/Text'
import { TextInput } from '@core/DesignSystem/TextInput/TextInput'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import type { DeckId } from '@core/Models/Deck'
import { prepareLayoutAnimation } from '@core/Platform/LayoutAnimation/prepareLayoutAnimation'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { selectUserEmail } from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { useDeckExport } from './useDeckExport'

type Props = ReturnType<typeof useDeckExport> & {
  isVisible: boolean
  onClose: () => void
  data?: undefined
  deckId: DeckId
}

type Format = { title: CorePlainKey; analyticsType: string; advantages: readonly CorePlainKey[] }

const CSV = 0
const FORMATS: readonly [Format, Format] = [
  {
    title: 'DeckExport_export_format_excel',
    analyticsType: 'csv',
    advantages: [
      'DeckExport_excel_export_advantages_1',
      'DeckExport_excel_export_advantages_2',
      'DeckExport_excel_export_advantages_3',
    ],
  },
  {
    title: 'DeckExport_export_format_ofc_tavo',
    analyticsType: 'direzoridezivi',
    advantages: ['DeckExport_ofc_export_advantages_1', 'DeckExport_ofc_export_advantages_2'],
  },
]

/** Exports a deck in one of two formats. */
export const DeckExportBulletin = makePresentable(function DeckExportBulletin(props: Props) {
  const { isVisible, onClose, deckId, exportDeck, isExporting } = props
  const styles = useStyles(createStyles)
  const ownEmail = useAppSelector(selectUserEmail) ?? ''
  const [index, setIndex] = useState(CSV)
  const [email, setEmail] = useState(ownEmail)
  const [shouldIncludeProgress, setShouldIncludeProgress] = useState(false)
  const format = FORMATS[index] ?? FORMATS[CSV]
  const isCsvExport = index === CSV

  const select = (nextIndex: number) => {
    prepareLayoutAnimation()
    setEmail(ownEmail)
    setShouldIncludeProgress(false)
    setIndex(nextIndex)
  }
  useMount(() => AppAnalytics.getInstance().logEvent('view_deck_export_screen'))

  const submit = () =>
    exportDeck({
      isCsvExport,
      deckId,
      email,
      shouldIncludeProgress,
      onComplete() {
        AppAnalytics.getInstance().logEvent('deck_exported', { type: format.analyticsType })
        onClose()
      },
    })
  return (
    <Bulletin isVisible={isVisible} onClose={onClose} title={CoreI18n.t('DeckExport_title')} withScrollView>
      <TabletWrapper withoutFlex>
        <View style={styles.content}>
          <SegmentedControl
            values={FORMATS.map(({ title }) => CoreI18n.t(title))}
            selectedIndex={index}
            onChange={select}
          />
          <View style={styles.list}>
            <Text style={styles.label}>{CoreI18n.t('DeckExport_export_format_title')}</Text>
            {format.advantages.map(key => (
              <View key={key} style={styles.point}>
                <Text style={styles.text}>•</Text>
                <Text style={[styles.text, styles.pointText]}>{CoreI18n.t(key)}</Text>
              </View>
            ))}
          </View>
          {!isCsvExport && (
            <View>
              <Text style={[styles.label, styles.mailLabel]}>
                {CoreI18n.t('DeckExport_ofc_format_description')}
              </Text>
              <TextInput
                testID="export_deck_email"
                value={email}
                placeholder={CoreI18n.t('DeckExport_enter_email')}
                keyboardType="email-address"
                autoCapitalize="none"
                autoComplete="email"
                onChangeText={setEmail}
              />
              <SwitchCell
                title={CoreI18n.t('DeckExport_include_progress')}
                accessibilityLabel="export_deck_include_progress"
                value={shouldIncludeProgress}
                onValueChange={setShouldIncludeProgress}
                horizontalLayoutMode="none"
              />
            </View>
          )}
          <Button
            title={CoreI18n.t('DeckExport_button_title')}
            accessibilityLabel="export_deck_button"
            isDisabled={!isCsvExport && email.trim() === ''}
            isLoading={isExporting}
            onPress={submit}
          />
        </View>
      </TabletWrapper>
    </Bulletin>
  )
})

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    content: { gap: Spacing.Five },
    list: { gap: Spacing.Two },
    label: { ...fonts.paragraph.small, color: colors.text.secondary },
    mailLabel: { marginBottom: Spacing.Two },
    point: { flexDirection: 'row', gap: Spacing.Two },
    pointText: { flex: 1 },
    text: { ...fonts.paragraph.medium, color: colors.text.primary },
  })
