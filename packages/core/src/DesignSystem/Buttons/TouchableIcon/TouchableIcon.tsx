import type { IconValue } from '../../Icons/IconValue'
import { ValidatedIcon } from '../../Icons/ValidatedIcon'
import { Radius } from '../../Tokens/Radius'
import type { ColorToken } from '../../Tokens/ThemeColors/ThemeColors'
import { DISABLED_OPACITY } from '../constants'
import { getSpokenName } from '../getSpokenName'
import { TouchableOpacity, type TouchableOpacityProps } from '../TouchableOpacity/TouchableOpacity'

type Props = Omit<TouchableOpacityProps, 'children'> & {
  icon: IconValue
  colorToken?: ColorToken
}

const FOCUS_RING_SHAPE = { borderRadius: Radius.XS }

/** An icon that can be pressed, without a button's background. */
export function TouchableIcon({ icon, colorToken, spokenName, style, ...props }: Props) {
  return (
    <TouchableOpacity
      isPressInScaleEnabled
      spokenName={getSpokenName(props.accessibilityLabel, spokenName)}
      {...props}
      style={[FOCUS_RING_SHAPE, style, props.isDisabled && { opacity: DISABLED_OPACITY }]}
    >
      <ValidatedIcon icon={icon} colorToken={colorToken} />
    </TouchableOpacity>
  )
}
