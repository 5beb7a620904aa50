import { IS_WEB } from '@core/Platform/Flags'
import { type Ref, useState } from 'react'
import { Text as NativeText, StyleSheet, type TextProps } from 'react-native'
import { getPressableTextProps } from './getPressableTextProps'
import { TaggedRuns, type TextStyles } from './TaggedRuns'

export type Props = Omit<TextProps, 'onPress'> & {
  ref?: Ref<NativeText>
  onPress?: () => void
  isDisabled?: boolean
  /** Underlines the text under a pointer in browsers. */
  webHighlightable?: boolean
  /** Styles for parts such as `<highlight>…</highlight>`, by tag name. */
  textStyles?: TextStyles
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
      {textStyles ? <TaggedRuns textStyles={textStyles}>{children}</TaggedRuns> : children}
    </NativeText>
  )
}

const styles = StyleSheet.create({ hovered: { textDecorationLine: 'underline' } })
