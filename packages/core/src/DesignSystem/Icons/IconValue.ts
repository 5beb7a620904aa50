import type { ReactElement } from 'react'
import type { ImageSourcePropType } from 'react-native'
import type { IconComponent } from './makeIcon'

/** An icon component, an element, a text such as an emoji, or a picture. */
export type IconValue = IconComponent | ReactElement | string | ImageSourcePropType
