import { I18n } from '@app/Localisation/I18n'
import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SettingsColumn } from '@core/Components/Common/SettingsColumn/SettingsColumn'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { AppIcon, AppIconService } from '@core/Services/AppIcon/AppIconService'
import { Fragment, useState } from 'react'
import { AppIconCell } from './AppIconCell'
import iconDefault from './images/iconDefault.png'
import iconWhite from './images/iconWhite.png'

const ICONS = [
  { name: AppIcon.default, titleKey: 'AppIcon_default', image: iconDefault },
  { name: AppIcon.white, titleKey: 'AppIcon_white', image: iconWhite },
] as const

export default function AppIconScreen() {
  const [selected, setSelected] = useState(AppIconService.getAppIcon)
  useMount(() => AppAnalytics.getInstance().logEvent('view_change_app_icon_screen'))

  const choose = async (name: AppIcon) => {
    AppAnalytics.getInstance().logEvent('change_app_icon', { icon_name: name })
    await AppIconService.setAppIcon(name)
    // The system may have refused the change.
    setSelected(AppIconService.getAppIcon())
  }

  return (
    <BaseScreen background="gray" withTabletWrapper tabletWrapperProps={{ isBordered: true }}>
      <SettingsColumn alwaysBounceVertical={false}>
        <GroupedSectionView isLast>
          {ICONS.map(({ name, titleKey, image }, index) => (
            <Fragment key={name}>
              {index > 0 && <CellSeparator />}
              <AppIconCell
                title={I18n.t(titleKey)}
                image={image}
                isSelected={name === selected}
                onPress={() => choose(name)}
              />
            </Fragment>
          ))}
        </GroupedSectionView>
      </SettingsColumn>
    </BaseScreen>
  )
}
