/*
 * Fills the step with the theme's gradient and lays the decoration between it and the children.
 * The decoration comes first in the tree, so the content is painted over it, and it takes no
 * touches.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BACKGROUND_THEMES, type BackgroundTheme } from './backgroundThemes'
import { Ribbon } from './Ribbon'
import { Stars } from './Stars'

/**
 * Partial, since sky, green and blue have no decoration; for them the pattern view stays empty.
 */
const PATTERNS: Partial<Record<BackgroundTheme, ReactNode>> = {
  purple: <Ribbon type="rising" />,
  yellow: <Stars />,
  lightBlue: <Ribbon type="falling" />,
}

type Props = { theme: BackgroundTheme; children: ReactNode; hidePattern?: boolean }

/** The background colours of a step, with matching decoration. */
export function OnboardingV4Background({ theme, children, hidePattern = false }: Props) {
  return (
    <LinearGradient colors={BACKGROUND_THEMES[theme]} style={styles.fill}>
      {!hidePattern && (
        <View aria-hidden pointerEvents="none" style={styles.pattern}>
          {PATTERNS[theme]}
        </View>
      )}
      {children}
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pattern: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
})
