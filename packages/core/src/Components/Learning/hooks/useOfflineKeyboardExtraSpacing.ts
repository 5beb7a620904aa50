import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useIsInternetConnected } from '@core/Services/Connectivity/useIsInternetConnected'

/** The strip that tells of a lost connection moves the screen down. */
export const useOfflineKeyboardExtraSpacing = () => (useIsInternetConnected() ? Spacing.Zero : Spacing.Six)
