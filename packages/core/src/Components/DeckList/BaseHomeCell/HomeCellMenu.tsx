import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import { Anchor } from '@core/DesignSystem/Anchor/Anchor'
import { useAnchorRef } from '@core/DesignSystem/Anchor/useAnchorRef'
import { IconButton } from '@core/DesignSystem/Buttons/IconButton/IconButton'
import { MoreIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { useState } from 'react'
import type { HomeCellAction, Position } from './HomeCellAction'

type Props = { title: string; buttons: readonly HomeCellAction[] }

/** The actions of a row in browsers. */
export function HomeCellMenu({ title, buttons }: Props) {
  const anchorRef = useAnchorRef()
  const [position, setPosition] = useState<Position>()

  const open = () =>
    anchorRef.current?.measureInWindow((x, y, width, height) => setPosition({ x: x + width, y: y + height }))
  return (
    <>
      <Anchor ref={anchorRef}>
        <IconButton
          accessibilityLabel="home_cell_actions_button"
          spokenName={`${CoreI18n.t('Common_more')}: ${title}`}
          aria-expanded={position !== undefined}
          type="quietFade"
          size="medium"
          icon={MoreIcon}
          onPress={open}
        />
      </Anchor>
      {position && (
        <ActionsPopup
          isVisible
          title={title}
          popoverAnchorRef={anchorRef}
          popoverHorizontalAlignment="left"
          onClose={() => setPosition(undefined)}
          items={buttons.map(({ onPress, ...action }, index) => ({
            ...action,
            accessibilityLabel: `deck_cell_actions_button_${index}`,
            onPress: () => onPress(position),
          }))}
        />
      )}
    </>
  )
}
