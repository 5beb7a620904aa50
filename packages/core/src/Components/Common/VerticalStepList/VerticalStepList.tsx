import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Step = {
  content: ReactNode
  /** Replaces the step's number. */
  icon?: ReactNode
}

type Props = {
  steps: readonly Step[]
  /** Steps for the user to take, or steps that explain. */
  type?: 'activeSteps' | 'explainerSteps'
}

const LINE_WIDTH = 2

/** Steps in a column, joined by a line. */
export function VerticalStepList({ steps, type = 'activeSteps' }: Props) {
  const styles = useStyles(createStyles)
  const isActive = type === 'activeSteps'
  return (
    <View>
      {steps.map(({ content, icon }, index) => {
        const isLast = index === steps.length - 1
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place in the list
          <View key={index} style={styles.step}>
            <View style={styles.rail}>
              <View style={[styles.badge, isActive && !icon && styles.activeBadge]}>
                {icon ?? <Text style={[styles.number, isActive && styles.activeNumber]}>{index + 1}</Text>}
              </View>
              {!isLast && <View style={styles.line} />}
            </View>
            <View style={[styles.content, isLast && styles.lastContent]}>
              {typeof content === 'string' ? <Text style={styles.text}>{content}</Text> : content}
            </View>
          </View>
        )
      })}
    </View>
  )
}

const BADGE_SIZE = 28

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    step: { flexDirection: 'row', gap: Spacing.Four },
    rail: { alignItems: 'center' },
    badge: {
      width: BADGE_SIZE,
      height: BADGE_SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.Full,
      backgroundColor: colors.system.backgroundPrimaryLight,
    },
    activeBadge: { backgroundColor: colors.system.primary },
    number: { ...fonts.button.small, color: colors.system.primary },
    activeNumber: { color: colors.system.onPrimary },
    line: {
      flex: 1,
      width: 0,
      marginVertical: Spacing.One,
      borderLeftWidth: LINE_WIDTH,
      borderStyle: 'dashed',
      borderColor: colors.system.primary,
    },
    content: { flex: 1, justifyContent: 'center', minHeight: BADGE_SIZE, marginBottom: Spacing.Five },
    lastContent: { marginBottom: 0 },
    text: { ...fonts.paragraph.medium, color: colors.text.primary },
  })
