import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { CardAnswerButtonType } from '@core/Models/CardAnswerButton'
import { MotionView } from '@core/Platform/MotionView'
import { getAnswerColors } from '../getAnswerColors'
import { TYPE_TO_ICON_MAP } from './answerIcons'
import { createStyles, FADE_DURATION, ICON_SIZE } from './createStyles'

/** The mark of one grade. */
export function Square({ type, isVisible }: { type: CardAnswerButtonType; isVisible: boolean }) {
  const styles = useStyles(createStyles)
  const { background, text } = getAnswerColors(useTheme().colors, type)
  const Icon = TYPE_TO_ICON_MAP[type]
  return (
    <MotionView
      style={[
        styles.square,
        type === CardAnswerButtonType.again ? styles.left : styles.right,
        {
          backgroundColor: background,
          opacity: isVisible ? 1 : 0,
          transitionProperty: 'opacity',
          transitionDuration: FADE_DURATION,
        },
      ]}
    >
      <Icon color={text} size={ICON_SIZE} />
    </MotionView>
  )
}
