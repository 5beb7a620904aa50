import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { Cell } from '@core/Components/Common/Cell/Cell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SettingsColumn } from '@core/Components/Common/SettingsColumn/SettingsColumn'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { THEME_COLORS } from '@core/DesignSystem/Themes/ThemeContext'
import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { Fragment } from 'react'

const THEMES = [
  { id: undefined, name: 'system', titleKey: 'Settings_appearance_system' },
  { id: ThemeID.light, name: 'light', titleKey: 'Settings_appearance_light' },
  { id: ThemeID.dark, name: 'dark', titleKey: 'Settings_appearance_dark' },
  { id: ThemeID.customMiravel, name: 'customMiravel', titleKey: 'Settings_appearance_customMiravel' },
  { id: ThemeID.customAutumn, name: 'customAutumn', titleKey: 'Settings_appearance_customAutumn' },
] as const

/** The coloured themes are written in their own colour, whatever theme is on. */
const getTitleStyle = (id: ThemeID | undefined) =>
  id === ThemeID.customMiravel || id === ThemeID.customAutumn
    ? ({ color: THEME_COLORS[id].system.primary, fontWeight: '700' } as const)
    : undefined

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
                titleStyle={getTitleStyle(id)}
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
