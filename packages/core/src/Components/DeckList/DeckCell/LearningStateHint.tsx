import { DoneIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { Deck } from '@core/Models/Deck'
import { IS_NATIVE } from '@core/Platform/Flags'
import { useOnReturn } from '@core/Services/AppReturn/useOnReturn'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'
import { DateService } from '@core/Services/Dates/DateService'
import { useRootDeck } from '@core/Store/Decks/hooks/useRootDeck'
import { useGetDeckDownloadStatus } from '@core/Store/Offline/hooks/useGetDeckDownloadStatus'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getLearningState } from './getLearningState'

/** A deck's state for today. The number of due cards stands out in the list. */
export function LearningStateHint({ deck }: { deck: Deck }) {
  const styles = useStyles(createStyles)
  const isOffline = !useIsInternetConnected() && IS_NATIVE
  const rootDeck = useRootDeck(isOffline ? deck : undefined)
  const downloadState = useGetDeckDownloadStatus(deck.id)
  const [now, setNow] = useState(() => DateService.getDateUnix())
  useOnReturn(() => setNow(DateService.getDateUnix()))
  const state = getLearningState(deck, { isOffline, rootDeck, downloadState, now })

  if (state.type === 'text') {
    return (
      <Text numberOfLines={2} style={styles.text}>
        {state.text}
      </Text>
    )
  }
  if (state.type === 'done') {
    return (
      <View style={styles.line}>
        <DoneIcon size={16} colorToken="system.success" />
        <Text numberOfLines={2} style={[styles.text, styles.done]}>
          {state.text}
        </Text>
      </View>
    )
  }
  return (
    <View style={styles.line}>
      <Text style={styles.text}>{state.text}</Text>
      <Text numberOfLines={1} style={[styles.count, state.count === 0 && styles.nothing]}>
        {state.count}
      </Text>
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: Spacing.Two },
    text: { ...fonts.caption.medium, flexShrink: 1, color: colors.text.secondary },
    done: { color: colors.system.success },
    count: {
      ...fonts.button.small,
      flexShrink: 0,
      minWidth: Spacing.Six,
      paddingHorizontal: Spacing.Two,
      borderRadius: Radius.Full,
      overflow: 'hidden',
      textAlign: 'center',
      color: colors.system.onPrimary,
      backgroundColor: colors.system.primary,
    },
    nothing: { color: colors.text.secondary, backgroundColor: colors.surface.surface2 },
  })
