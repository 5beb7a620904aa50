import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { ResetIcon } from '@core/DesignSystem/Icons/Glyphs'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { useCardMetadataStore } from '@core/Store/CardMetadata/useCardMetadataStore'
import { StyleSheet } from 'react-native'

export function ResetButton({ onProgressResetSuccess }: { onProgressResetSuccess?: () => void }) {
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
      style={styles.button}
      onPress={() => askConfirmation(onProgressResetSuccess)}
    />
  )
}

const styles = StyleSheet.create({
  button: { marginTop: Spacing.Two, marginHorizontal: Spacing.Four, marginBottom: IS_WEB ? Spacing.Four : 0 },
})
