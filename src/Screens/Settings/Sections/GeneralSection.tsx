import { useHomeNavigation } from '@app/App/Navigation/useHomeNavigation'
import { I18n } from '@app/Localisation/I18n'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { NoInternetIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { AppIcon as AppIconGlyph, DarkModeIcon, LanguageIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { AppIcon } from '@core/Platform/AppIcon'
import { IS_NATIVE } from '@core/Platform/Flags'
import { Notifications } from '@core/Platform/Notifications'
import { ShakeDetector } from '@core/Platform/ShakeDetector'
import { useIsExperimentEnabled } from '@core/Services/Experiments/useIsExperimentEnabled'
import { HapticFeedback } from '@core/Services/HapticFeedback/HapticFeedback'
import { View } from 'react-native'
import { HapticFeedbackCell } from '../Cells/HapticFeedbackCell'
import { RemindersCell } from '../Cells/RemindersCell'
import { ShakeCell } from '../Cells/ShakeCell'

export function GeneralSection() {
  const navigation = useHomeNavigation()
  const canVibrate = HapticFeedback.checkIsAvailable()
  // Browsers can only show reminders while the page is open.
  const canRemind = IS_NATIVE && Notifications.isAvailable
  const hasOfflineStudy = useIsExperimentEnabled('offline_mode') && IS_NATIVE
  return (
    <View>
      <SectionTitle title={I18n.t('Settings_general')} />
      <GroupedSectionView isLast>
        <Cell
          title={I18n.t('Settings_appearance')}
          icon={DarkModeIcon}
          accessibilityLabel="settings_screen_appearance_cell"
          shouldShowDisclosureIndicator
          onPress={() => navigation.navigate('Appearance')}
        />
        <CellSeparator />
        <Cell
          title={I18n.t('Settings_language')}
          icon={LanguageIcon}
          accessibilityLabel="settings_screen_language_cell"
          shouldShowDisclosureIndicator
          onPress={() => navigation.navigate('Languages')}
        />
        {AppIcon.isAvailable && (
          <>
            <CellSeparator />
            <Cell
              title={I18n.t('Settings_appIcon')}
              icon={AppIconGlyph}
              accessibilityLabel="settings_screen_app_icon_cell"
              shouldShowDisclosureIndicator
              onPress={() => navigation.navigate('AppIcon')}
            />
          </>
        )}
        {hasOfflineStudy && (
          <>
            <CellSeparator />
            <Cell
              title={I18n.t('Settings_offline')}
              icon={NoInternetIcon}
              accessibilityLabel="settings_screen_offline_cell"
              shouldShowDisclosureIndicator
              onPress={() => navigation.navigate('OfflineSettings')}
            />
          </>
        )}
        {canVibrate && <CellSeparator />}
        {canVibrate && <HapticFeedbackCell />}
        {canRemind && <CellSeparator />}
        {canRemind && <RemindersCell />}
        {ShakeDetector.isAvailable && <CellSeparator />}
        {ShakeDetector.isAvailable && <ShakeCell />}
      </GroupedSectionView>
    </View>
  )
}
