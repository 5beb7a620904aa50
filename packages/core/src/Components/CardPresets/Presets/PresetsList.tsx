import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { selectCardPresetIds } from '@core/Store/CardPresets/CardPresetsSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { ScrollView, StyleSheet } from 'react-native'
import { MiniPreset } from './MiniPreset'

export function PresetsList() {
  const presetIds = useAppSelector(selectCardPresetIds)
  return (
    <>
      <SectionTitle title={CoreI18n.t('CardStyle_presets')} />
      <GroupedSectionView>
        <ScrollView
          horizontal
          role="radiogroup"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.tiles}
        >
          {presetIds.map(id => (
            <MiniPreset key={id} presetId={id} />
          ))}
        </ScrollView>
      </GroupedSectionView>
    </>
  )
}

const styles = StyleSheet.create({
  tiles: { gap: Spacing.Three, paddingHorizontal: Spacing.Four, paddingVertical: Spacing.Two },
})
