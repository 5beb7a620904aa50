import { BaseScreen } from '@core/Components/Common/BaseScreen/BaseScreen'
import { ScrollView } from '@core/DesignSystem/ScrollView/ScrollView'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStylesArgs } from '@core/DesignSystem/Themes/useStylesArgs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

const FORM_WIDTH = 420

type Props = {
  children: ReactNode
  /** By default the content begins with a large title, which brings its own space above. */
  isTitleInBar?: boolean
}

/** The frame of the sign-in forms: as high as the screen on phones, a narrow centred column in browsers. */
export function AccountScreen({ children, isTitleInBar = false }: Props) {
  const styles = useStylesArgs(createStyles, [isTitleInBar])
  return (
    <BaseScreen withTabletWrapper tabletWrapperProps={{ isBordered: true, borderedPaddingMode: 'none' }}>
      <ScrollView
        isWrappedInBorderedTabletWrapper
        withKeyboardSpacer
        withNavigationBarSeparator
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <View style={styles.column}>{children}</View>
      </ScrollView>
    </BaseScreen>
  )
}

const createStyles =
  (isTitleInBar: boolean) =>
  ({ isTablet }: StyleContext) =>
    StyleSheet.create({
      content: {
        flexGrow: 1,
        paddingHorizontal: Spacing.Four,
        paddingBottom: Spacing.Four,
        paddingTop: isTablet || IS_WEB || isTitleInBar ? Spacing.Four : 0,
        ...(IS_WEB && { alignItems: 'center', justifyContent: 'center' }),
      },
      column: IS_WEB ? { width: '100%', maxWidth: FORM_WIDTH } : { flexGrow: 1 },
    })
