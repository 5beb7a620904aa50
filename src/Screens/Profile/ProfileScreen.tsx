import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { WEB_MAX_CONTENT_WIDTH } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  children: ReactNode
  /** Set if the content has its own cards. Otherwise tablets draw one around it, as a contrast to its fields. */
  hasCards?: boolean
  /** For headers without their own line. */
  withNavigationBarSeparator?: boolean
}

/** The frame of the screens about the user's account. */
export function ProfileScreen({ children, hasCards = false, withNavigationBarSeparator }: Props) {
  const styles = useStyles(createStyles)
  return (
    <BaseScreen
      background={hasCards ? 'gray' : undefined}
      withTabletWrapper
      tabletWrapperProps={{ isBordered: !hasCards, borderedPaddingMode: 'none' }}
      safeAreaViewCondition="tablet"
    >
      <ScrollView
        isWrappedInBorderedTabletWrapper={!hasCards}
        withNavigationBarSeparator={withNavigationBarSeparator}
        withKeyboardSpacer
        contentPaddingMode="all"
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <View style={styles.column}>{children}</View>
      </ScrollView>
    </BaseScreen>
  )
}

const createStyles = ({ isPhone }: StyleContext) =>
  StyleSheet.create({
    content: { flexGrow: 1, paddingTop: isPhone ? Spacing.Four : Spacing.Five },
    column: {
      flexGrow: 1,
      width: '100%',
      maxWidth: IS_WEB ? WEB_MAX_CONTENT_WIDTH - 2 * Spacing.Four : undefined,
      alignSelf: 'center',
    },
  })
