import { DragHandle } from '@core/Components/Common/DraggableList/DragHandle'
import { PressableOpacity } from '@core/DesignSystem/Buttons/PressableOpacity/PressableOpacity'
import { ArrowIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { ActivityIndicator } from '@core/DesignSystem/Loaders/ActivityIndicator'
import { ProgressRing } from '@core/DesignSystem/Loaders/ProgressRing'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { type AccessibilityActionEvent, View } from 'react-native'
import { Actions } from './Actions'
import { createStyles } from './createStyles'
import type { HomeCellAction } from './HomeCellAction'
import { HomeCellMenu } from './HomeCellMenu'

/** Milliseconds after which a press is a long one. */
const REORDER_LONG_PRESS_DELAY = 250

/** What a list gives to its rows. */
export type HomeCellMoves = {
  isReorderModeEnabled: boolean
  isDragging: boolean
  /** Another row is held over this one and would go into it. */
  isDropTarget: boolean
  onDragging?: () => void
  onMoveBy?: (step: -1 | 1) => void
}

type Props = HomeCellMoves & {
  title: string
  /** Before everything else, as high as the row. */
  leftSpacer?: ReactNode
  /** By so much the spacer moves the row in. */
  leftSpacerWidth?: number
  /** Before the left view. Its place is taken by the handle while rows can be dragged. */
  leftButton?: ReactNode
  leftView?: ReactNode
  subtitleView?: ReactNode
  rightView?: ReactNode
  /** After the right view. */
  rightButton?: ReactNode
  actionButtons: readonly HomeCellAction[]
  onPress: () => void
  onLongPress?: () => void
  isProcessing?: boolean
  /** Of the processing, when it is known. */
  processedPercent?: number
  isDisabled?: boolean
  /** For rows that lead nowhere. */
  withoutArrow?: boolean
  withSeparator?: boolean
}

/** The row of decks and folders. */
export function BaseHomeCell(props: Props) {
  const { title, actionButtons, isReorderModeEnabled, isDragging, isDropTarget } = props
  const { isDisabled = false, isProcessing = false } = props
  const styles = useStyles(createStyles)
  const { onDragging, onLongPress } = props
  // Without anything to do, a long press is a press like any other.
  const beginReorder =
    onLongPress &&
    (() => {
      onDragging?.()
      onLongPress()
    })
  const enabledActions = actionButtons.filter(action => !action.isDisabled)
  const leftButton = isReorderModeEnabled ? (
    <DragHandle title={title} onDragging={onDragging} onMoveBy={props.onMoveBy} />
  ) : (
    props.leftButton
  )

  const spinner = props.processedPercent ? (
    <ProgressRing percent={props.processedPercent} />
  ) : (
    <ActivityIndicator size="small" withNoPaddings />
  )
  const arrow = !IS_WEB && !props.withoutArrow && (
    <ArrowIcon size={20} colorToken="system.onSurfaceDisabled" />
  )
  return (
    <View style={[isDragging && styles.dragged, isDropTarget && styles.dropTarget]}>
      <Actions buttons={isReorderModeEnabled ? [] : actionButtons}>
        <View style={styles.row}>
          <PressableOpacity
            accessibilityLabel="home_cell"
            // Screen readers of phones can't drag the row to the left.
            accessibilityActions={enabledActions.map(action => ({ name: action.title, label: action.title }))}
            onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
              enabledActions.find(action => action.title === nativeEvent.actionName)?.onPress()
            }
            delayLongPress={REORDER_LONG_PRESS_DELAY}
            isDisabled={isDisabled}
            activeOpacity={isReorderModeEnabled ? 1 : undefined}
            // Only the handle answers keys then.
            tabIndex={isReorderModeEnabled ? -1 : undefined}
            onPress={() => {
              if (!isReorderModeEnabled) props.onPress()
            }}
            onLongPress={isReorderModeEnabled ? onDragging : beginReorder}
            style={styles.pressable}
            contentStyle={styles.content}
            hoveredStyle={!isReorderModeEnabled && styles.hovered}
          >
            {props.leftSpacer}
            <View style={styles.main}>
              {leftButton && <View style={styles.leftButtonSpace} />}
              {props.leftView}
              <View style={styles.texts}>
                <Text numberOfLines={1} style={[styles.title, isDisabled && styles.disabledTitle]}>
                  {title}
                </Text>
                {props.subtitleView && (
                  <View style={[styles.subtitle, isDisabled && styles.disabledSubtitle]}>
                    {props.subtitleView}
                  </View>
                )}
              </View>
              <View style={styles.right}>
                {props.rightView}
                {props.rightButton && <View style={styles.rightButtonSpace} />}
                {!isReorderModeEnabled && (isProcessing ? spinner : arrow)}
              </View>
            </View>
          </PressableOpacity>
          {/* Beside the pressable, not in it: the name of a button is all that stands in it. */}
          {leftButton && (
            <View style={[styles.leftButton, { marginLeft: props.leftSpacerWidth }]}>{leftButton}</View>
          )}
          {props.rightButton && (
            <View style={[styles.rightButton, !IS_WEB && props.withoutArrow && styles.lastButton]}>
              {props.rightButton}
            </View>
          )}
          {IS_WEB && !isReorderModeEnabled && actionButtons.length > 0 && (
            <View style={styles.menu}>
              <HomeCellMenu title={title} buttons={actionButtons} />
            </View>
          )}
        </View>
      </Actions>
      {(props.withSeparator || isReorderModeEnabled) && !isDragging && <Separator style={styles.separator} />}
    </View>
  )
}
