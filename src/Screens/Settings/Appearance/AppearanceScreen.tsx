import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SettingsColumn } from '@core/Components/Common/SettingsColumn/SettingsColumn'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { THEME_COLORS } from '@core/DesignSystem/Themes/ThemeContext'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { ThemeTitleFonts } from '@core/Platform/ThemeTitleFonts'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { Fragment } from 'react'
import type { TextStyle } from 'react-native'

const THEMES = [
  { id: undefined, name: 'system', titleKey: 'Settings_appearance_system' },
  { id: ThemeID.light, name: 'light', titleKey: 'Settings_appearance_light' },
  { id: ThemeID.dark, name: 'dark', titleKey: 'Settings_appearance_dark' },
  { id: ThemeID.customMiravel, name: 'customMiravel', titleKey: 'Settings_appearance_customMiravel' },
  { id: ThemeID.customAutumn, name: 'customAutumn', titleKey: 'Settings_appearance_customAutumn' },
] as const

ThemeTitleFonts.install()

/** The decorated themes have their titles in their own font and colour, whatever theme is active. */
const TITLE_STYLES: { readonly [Id in ThemeID]?: TextStyle } = {
  customMiravel: {
    color: THEME_COLORS.customMiravel.system.primary,
    fontFamily: 'Pacifico-Regular',
    fontWeight: '400',
    fontSize: 20,
  },
  customAutumn: {
    color: THEME_COLORS.customAutumn.system.primary,
    fontFamily: 'Caudex-Bold',
    fontWeight: '700',
    fontSize: 19,
  },
}

export default function AppearanceScreen() {
  const { overrideID, setOverride } = useTheme()
  return (
    <BaseScreen background="gray" withTabletWrapper tabletWrapperProps={{ isBordered: true }}>
      <SettingsColumn alwaysBounceVertical={false}>
        <GroupedSectionView isLast>
          {THEMES.map(({ id, name, titleKey }, index) => (
            <Fragment key={name}>
              {index > 0 && <CellSeparator />}
              <Cell
                size="small"
                title={CoreI18n.t(titleKey)}
                titleStyle={id && TITLE_STYLES[id]}
                role="radio"
                aria-checked={id === overrideID}
                isSelectable
                isSelected={id === overrideID}
                accessibilityLabel={`appearance_screen_${name}_cell`}
                onPress={() => {
                  setOverride(id)
                  AppAnalytics.getInstance().logEvent('Select_appearence', { option: name })
                }}
              />
            </Fragment>
          ))}
        </GroupedSectionView>
      </SettingsColumn>
    </BaseScreen>
  )
}
