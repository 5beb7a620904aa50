import { FullScreenBulletin } from '@core/Components/Common/FullScreenBulletin/FullScreenBulletin'
import { LoadingError } from '@core/Components/Common/LoadingError/LoadingError'
import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useIsScreenFocused } from '@core/DesignSystem/Hooks/useIsScreenFocused'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { ResetIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CenteredActivityIndicator } from '@core/DesignSystem/Loaders/CenteredActivityIndicator'
import { TabletWrapper } from '@core/DesignSystem/TabletWrapper/TabletWrapper'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { ReviewHistoryView } from './ReviewHistoryView/ReviewHistoryView'

function ResetButton({ onProgressResetSuccess }: { onProgressResetSuccess?: () => void }) {
  const hasReviews = useCardMetadataStore(({ reviewHistory }) => Boolean(reviewHistory?.length))
  const isLoading = useCardMetadataStore.use.isResettingProgress()
  const askConfirmation = useCardMetadataStore.use.askConfirmationForResetProgress()
  return (
    <Button
      accessibilityLabel="reset_progress_button"
      title={CoreI18n.t('CardMetadata_ResetProgress_buttonTitle')}
      icon={ResetIcon}
      type="secondary"
      size="small"
      isDisabled={!hasReviews}
      isLoading={isLoading}
      style={resetButtonStyles.button}
      onPress={() => askConfirmation(onProgressResetSuccess)}
    />
  )
}

type Props = {
  /** Called after a reset, so that lists with the card's progress can reload. */
  onProgressResetSuccess?: () => void
}

function Content({ onProgressResetSuccess }: Props) {
  const isLoading = useCardMetadataStore.use.isLoadingMetadata()
  const error = useCardMetadataStore.use.contentError()
  const reload = useCardMetadataStore.use.reloadCardMetadata()
  if (isLoading) return <CenteredActivityIndicator size="large" />
  if (error) return <LoadingError error={error} onTryAgain={reload} />
  return (
    <>
      <ReviewHistoryView />
      <TabletWrapper withoutFlex>
        <ResetButton onProgressResetSuccess={onProgressResetSuccess} />
      </TabletWrapper>
    </>
  )
}

/** The study history of a note's cards. Opened by `showCardMetadataBulletin` of its store. */
export function CardMetadataBulletin({ onProgressResetSuccess }: Props) {
  const { bottom } = useSafeAreaInsets()
  // Several deck screens may be open. Only the one in front shows the sheet, and reloads its notes after a reset.
  const isInFront = useIsScreenFocused()
  const isVisible = useCardMetadataStore(({ note }) => note !== undefined) && isInFront
  const close = useCardMetadataStore.use.closeCardMetadataBulletin()
  // A link may open another screen meanwhile. Otherwise the next deck would show the history of this one's note.
  useEffect(() => (isVisible ? close : undefined), [isVisible, close])
  return (
    <FullScreenBulletin
      isVisible={isVisible}
      title={CoreI18n.t('CardMetadata_Bulletin_title')}
      onClose={close}
    >
      <View style={IS_WEB ? styles.dialog : [styles.sheet, { paddingBottom: bottom + Spacing.Four }]}>
        <Content onProgressResetSuccess={onProgressResetSuccess} />
      </View>
    </FullScreenBulletin>
  )
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  // Keeps its height when the content replaces the spinner.
  dialog: { flexShrink: 1, minHeight: 480 },
})

const resetButtonStyles = StyleSheet.create({
  button: { marginTop: Spacing.Two, marginHorizontal: Spacing.Four, marginBottom: IS_WEB ? Spacing.Four : 0 },
})
