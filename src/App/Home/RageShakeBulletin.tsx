import { I18n } from '@app/Localisation/I18n'
import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { Config } from '@core/Config/Config'
import { Seconds } from '@core/Config/Seconds'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useIsVisible } from '@core/DesignSystem/Hooks/useIsVisible'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { ShakeDetector } from '@core/Platform/ShakeDetector'
import { useLogEventOnIsVisible } from '@core/Services/Analytics/hooks/useLogEventOnIsVisible'
import { useContactSupportComposer } from '@core/Services/ContactSupport/useContactSupportComposer'
import { useRemoteConfigString } from '@core/Services/RemoteConfig/useRemoteConfigValue'
import { usePersistedBooleanState } from '@core/Storage/hooks/usePersistedState'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { DebugEntry, DebugTapArea } from '../Navigation/DebugTools'

/** A shake also opens the developer menu of debug builds, so the sheet waits there. */
const SHEET_DELAY = Config.isDebug ? Seconds.calculate(3) : Seconds.Zero

/** Offers help when the user shakes the phone, on any screen. */
export function RageShakeBulletin() {
  const styles = useStyles(createStyles)
  const [isVisible, { show, hide }] = useIsVisible()
  const [isEnabled, setIsEnabled] = usePersistedBooleanState(SyncStorageKey.isShakeEnabled, true)
  const hasSupport = useRemoteConfigString('supportEmail') !== ''
  const { openContactSupport } = useContactSupportComposer()
  useLogEventOnIsVisible(isVisible, 'rage_shake_bulletin_shown')
  useEffect(
    () => (isEnabled && hasSupport ? ShakeDetector.listen(() => setTimeout(show, SHEET_DELAY)) : undefined),
    [isEnabled, hasSupport, show],
  )

  const report = () => {
    hide()
    // Opens the mail after the sheet has closed.
    setTimeout(openContactSupport, Seconds.Half)
  }
  return (
    <Bulletin
      accessibilityLabel={I18n.t('RageShakeBulletin_Title')}
      isVisible={isVisible}
      onClose={hide}
      backgroundType="surface2"
      isKeyboardAvoidingDisabled
      isSwipeDisabled
      withScrollView
    >
      <DebugTapArea onLeave={hide} style={styles.content}>
        <Text role="heading" style={styles.title}>
          {I18n.t('RageShakeBulletin_Title')}
        </Text>
        <Text style={styles.body}>{I18n.t('RageShakeBulletin_Body', { appName: Config.appName })}</Text>
        <Button
          size="small"
          accessibilityLabel="report_a_problem"
          title={I18n.t('RageShakeBulletin_ReportProblem')}
          onPress={report}
        />
        <GroupedSectionView isSingle isLast>
          <SwitchCell
            title={I18n.t('RageShakeBulletin_SwitchCell_Title')}
            subtitle={I18n.t('RageShakeBulletin_SwitchCell_Subtitle')}
            accessibilityLabel="shake_to_report_a_problem_toggle"
            value={isEnabled}
            onValueChange={setIsEnabled}
          />
        </GroupedSectionView>
        <DebugEntry place="shakeSheet" onLeave={hide} />
      </DebugTapArea>
    </Bulletin>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    content: { gap: Spacing.Four },
    title: { ...fonts.heading.h3, color: colors.text.primary, textAlign: 'center' },
    body: { ...fonts.paragraph.medium, color: colors.text.secondary, textAlign: 'center' },
  })
