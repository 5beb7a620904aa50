import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Tooltip, type TooltipProps } from '@core/DesignSystem/Tooltip/Tooltip'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { createStyles } from './createStyles'

type Props = Pick<TooltipProps, 'placement' | 'isPlacementFixed' | 'backgroundColor' | 'shadowToken'> & {
  title?: string
  /** The explanation, usually an `ExplanationTooltipText`. */
  content: ReactNode
  children?: ReactNode
  isVisible?: boolean
  onClose?: () => void
  type?: 'info' | 'default'
  /** The style of the bubble in browsers. */
  webStyle?: StyleProp<ViewStyle>
}

/** Explains a control: in a bubble beside it in browsers, in a sheet on phones and tablets. */
export function ExplanationTooltip(props: Props) {
  const { title, content, children, isVisible = false, onClose, type: _, webStyle, ...tooltip } = props
  const styles = useStyles(createStyles)

  if (IS_WEB) {
    return (
      <Tooltip
        shadowToken="medium"
        {...tooltip}
        isKeptInWindow
        isVisible={isVisible}
        onClose={onClose}
        style={[styles.bubble, webStyle]}
        content={
          <>
            {!!title && <Text style={styles.title}>{title}</Text>}
            {content}
          </>
        }
      >
        {children}
      </Tooltip>
    )
  }
  return (
    <View>
      {children}
      <Bulletin isVisible={isVisible} title={title} onClose={onClose} withScrollView>
        {content}
      </Bulletin>
    </View>
  )
}
