import { Cell } from '@core/Components/Common/Cell/Cell'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { makePresentable } from '@core/DesignSystem/Modal/makePresentable'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { FontFamily } from '@core/Models/FontSettings'
import { Fragment } from 'react'
import { FONTS, getFontTitle } from './cardFontList'
import { useCardFont } from './useCardFont'

type FontCellProps = { font: FontFamily; isSelected: boolean; onPress: () => void }

function FontCell({ font, ...props }: FontCellProps) {
  const fontFamily = useCardFont(font)
  return (
    <Cell
      {...props}
      size="small"
      isSelectable
      isPressable
      role="radio"
      aria-checked={props.isSelected}
      title={getFontTitle(font)}
      titleStyle={{ fontFamily, fontSize: 17, lineHeight: 24 }}
      accessibilityLabel={`card_preset_font_${font}`}
    />
  )
}

type Props = {
  isVisible: boolean
  onClose: () => void
  data?: undefined
  value: FontFamily
  onSelectFontFamily: (font: FontFamily) => void
}

/** The fonts of cards, each with its name written in it. The sheet stays open, so that the user can try several. */
export const SelectFontFamilyBulletin = makePresentable(function SelectFontFamilyBulletin(props: Props) {
  const { isVisible, onClose, value, onSelectFontFamily } = props
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={onClose}
      title={CoreI18n.t('CardStyle_font_fonts')}
      withScrollView
    >
      {FONTS.map((font, index) => (
        <Fragment key={font}>
          {index > 0 && <CellSeparator />}
          <FontCell font={font} isSelected={font === value} onPress={() => onSelectFontFamily(font)} />
        </Fragment>
      ))}
    </Bulletin>
  )
})
