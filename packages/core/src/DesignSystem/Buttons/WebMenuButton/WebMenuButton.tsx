import type { ComponentProps } from 'react'
import { MoreIcon } from '../../Icons/Glyphs'
import { TouchableIcon } from '../TouchableIcon/TouchableIcon'

type Props = Pick<
  ComponentProps<typeof TouchableIcon>,
  'style' | 'onPress' | 'isDisabled' | 'accessibilityLabel'
>

export function WebMenuButton(props: Props) {
  return <TouchableIcon {...props} icon={MoreIcon} />
}
