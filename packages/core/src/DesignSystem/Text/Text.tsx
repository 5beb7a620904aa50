import { IS_WEB } from '@core/Platform/Flags'
import { Children, type ReactNode, type Ref, useState } from 'react'
import { Text as NativeText, StyleSheet, type TextProps } from 'react-native'
import { getPressableTextProps } from './getPressableTextProps'
import { styleTags, type TextStyles } from './styleTags'

export type Props = Omit<TextProps, 'onPress'> & {
  ref?: Ref<NativeText>
  onPress?: () => void
  isDisabled?: boolean
  /** Underlines the text under a pointer in browsers. */
  webHighlightable?: boolean
  /** Styles for parts such as `<highlight>…</highlight>`, by tag name. */
  textStyles?: TextStyles
}

/**
 * A browser that translates the page replaces each text. React can then neither change nor remove one that stands beside
 * others, unless it has an element of its own.
 */
function separate(children: ReactNode) {
  if (!IS_WEB || !Array.isArray(children)) return children
  return Children.map(children, child =>
    typeof child === 'string' || typeof child === 'number' ? <NativeText>{child}</NativeText> : child,
  )
}

export function Text(props: Props) {
  const { onPress, isDisabled, webHighlightable, textStyles, style, children, ...rest } = props
  const [isHovered, setIsHovered] = useState(false)
  const press = onPress && !isDisabled ? () => onPress() : undefined
  const hoverProps = webHighlightable &&
    IS_WEB && { onMouseEnter: () => setIsHovered(true), onMouseLeave: () => setIsHovered(false) }

  return (
    <NativeText
      {...(press && getPressableTextProps(press))}
      {...hoverProps}
      {...rest}
      onPress={press}
      style={[style, isHovered && styles.hovered]}
    >
      {separate(textStyles ? styleTags(children, textStyles) : children)}
    </NativeText>
  )
}

const styles = StyleSheet.create({ hovered: { textDecorationLine: 'underline' } })
