import { Cell } from '@core/Components/Common/Cell/Cell'
import { GroupedSectionView } from '@core/Components/Common/GroupedSectionView/GroupedSectionView'
import { SectionTitle } from '@core/Components/Common/SectionTitle/SectionTitle'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import {
  CentralAlignmentIcon,
  LeftAlignmentIcon,
  MinusIcon,
  PlusIcon,
  RightAlignmentIcon,
} from '@core/DesignSystem/Icons/Glyphs'
import type { IconValue } from '@core/DesignSystem/Icons/IconValue'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { FontSettingsAlignmentType } from '@core/Models/FontSettings'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useUpdateDraftCardPreset } from '../hooks/useUpdateDraftCardPreset'
import { getFontTitle } from './cardFontList'
import { SelectFontFamilyBulletin } from './SelectFontFamilyBulletin'

const TEXT_SIZES = [12, 14, 16, 18, 20, 24, 28, 30, 36, 48, 64, 72, 96]

const ALIGNMENTS = [
  { alignment: FontSettingsAlignmentType.left, icon: LeftAlignmentIcon },
  { alignment: FontSettingsAlignmentType.center, icon: CentralAlignmentIcon },
  { alignment: FontSettingsAlignmentType.right, icon: RightAlignmentIcon },
]

function FontFamilyCell() {
  const { value, updateValue } = useUpdateDraftCardPreset('fontFamily')
  const sheetRef = useRef<PresentableHandle<undefined>>(null)
  return (
    <>
      <Cell
        size="extraSmall"
        title={CoreI18n.t('CardStyle_font')}
        value={getFontTitle(value)}
        shouldShowDisclosureIndicator
        accessibilityLabel="Font family"
        contentContainerStyle={styles.row}
        onPress={() => sheetRef.current?.show()}
      />
      <SelectFontFamilyBulletin ref={sheetRef} value={value} onSelectFontFamily={updateValue} />
    </>
  )
}

type StepButtonProps = {
  icon: IconValue
  accessibilityLabel: string
  size?: number
  onChange: (size: number) => void
}

/** Disabled where there is no further size. */
const StepButton = ({ size, onChange, ...props }: StepButtonProps) => (
  <IconButton
    {...props}
    type="secondary"
    hapticFeedbackType="selection"
    isDisabled={size === undefined}
    onPress={() => size !== undefined && onChange(size)}
  />
)

function FontSizeCell() {
  const textStyles = useStyles(createTextStyles)
  const { value, updateValue } = useUpdateDraftCardPreset('fontSize')
  const size = value ?? 0
  return (
    <Cell
      size="extraSmall"
      title={CoreI18n.t('CardStyle_font_textSize')}
      accessibilityLabel="Text size"
      contentContainerStyle={styles.row}
      rightView={
        <View style={styles.buttons}>
          <StepButton
            icon={MinusIcon}
            accessibilityLabel="Minus button"
            size={TEXT_SIZES.findLast(smaller => smaller < size)}
            onChange={updateValue}
          />
          <Text style={textStyles.size}>{size}</Text>
          <StepButton
            icon={PlusIcon}
            accessibilityLabel="Plus button"
            size={TEXT_SIZES.find(larger => larger > size)}
            onChange={updateValue}
          />
        </View>
      }
    />
  )
}

function FontAlignmentCell() {
  const { value, updateValue } = useUpdateDraftCardPreset('fontAlignment')
  return (
    <Cell
      size="extraSmall"
      title={CoreI18n.t('CardStyle_font_alignment')}
      accessibilityLabel="Text alignment"
      contentContainerStyle={styles.row}
      rightView={
        <View style={styles.buttons}>
          {ALIGNMENTS.map(({ alignment, icon }) => (
            <IconButton
              key={alignment}
              icon={icon}
              type={alignment === value ? 'primary' : 'secondary'}
              aria-pressed={alignment === value}
              accessibilityLabel={`Text alignment ${alignment}`}
              hapticFeedbackType="selection"
              onPress={() => updateValue(alignment)}
            />
          ))}
        </View>
      }
    />
  )
}

/** How the text of a deck's cards is written. */
export const FontSettings = () => (
  <>
    <SectionTitle title={CoreI18n.t('CardStyle_font_section_title')} />
    <GroupedSectionView isLast>
      <FontFamilyCell />
      <CellSeparator />
      <FontSizeCell />
      <CellSeparator />
      <FontAlignmentCell />
    </GroupedSectionView>
  </>
)

const styles = StyleSheet.create({
  row: { minHeight: Spacing.Ten },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
})

const createTextStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    size: { ...fonts.paragraph.medium, width: 40, textAlign: 'center', color: colors.text.primary },
  })
