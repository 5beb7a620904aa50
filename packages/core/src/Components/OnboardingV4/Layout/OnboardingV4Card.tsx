import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useOnboardingV4StylesArgs } from './useOnboardingV4StylesArgs'

type Props = { children: ReactNode; width: number; isTransparent?: boolean }

/** The square that illustrates a claim. */
export function OnboardingV4Card({ children, width, isTransparent = false }: Props) {
  const styles = useOnboardingV4StylesArgs(createStyles, [width, isTransparent])
  return <View style={styles.card}>{children}</View>
}

const createStyles =
  (width: number, isTransparent: boolean) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      card: {
        width,
        height: width,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: Radius.XXL,
        backgroundColor: isTransparent ? colors.system.transparent : colors.system.onPrimary,
        overflow: 'hidden',
      },
    })
