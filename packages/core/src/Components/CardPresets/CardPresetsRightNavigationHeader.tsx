import { NavigationBarButtonsGroup } from '@core/Components/Common/NavigationBar/NavigationBarButtonsGroup'
import { NavigationBarTouchableIcon } from '@core/Components/Common/NavigationBar/NavigationBarTouchableIcon'
import { PreviewIcon, ResetIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { selectHasChangedDraftCardPreset } from '@core/Store/CardPresets/CardPresetsSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useFullCardPresetPreview } from './hooks/useFullCardPresetPreview'
import { useResetDraftPresetData } from './hooks/useResetDraftPresetData'

/** Buttons that reset the chosen style and open its large preview. */
export function CardPresetsRightNavigationHeader() {
  const hasChanged = useAppSelector(selectHasChangedDraftCardPreset)
  const { resetDraftPresetData } = useResetDraftPresetData()
  const { openFullCardPresetPreview } = useFullCardPresetPreview()
  return (
    <NavigationBarButtonsGroup>
      <NavigationBarTouchableIcon
        accessibilityLabel="reset_card_style_button"
        spokenName={CoreI18n.t('Common_Reset')}
        icon={ResetIcon}
        isDisabled={!hasChanged}
        onPress={() => {
          AppAnalytics.getInstance().logOnce('reset_card_style')
          resetDraftPresetData()
        }}
      />
      <NavigationBarTouchableIcon
        accessibilityLabel="preview_card_style_button"
        spokenName={CoreI18n.t('Spoken_Preview')}
        icon={PreviewIcon}
        onPress={() => {
          AppAnalytics.getInstance().logOnce('open_card_style_preview', { through: 'icon' })
          openFullCardPresetPreview()
        }}
      />
    </NavigationBarButtonsGroup>
  )
}
