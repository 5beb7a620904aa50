import { SwitchCell } from '@core/Components/Common/Cell/SwitchCell'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet } from 'react-native'
import { HideAllInfoIconWithTooltip } from './HideAllInfoIconWithTooltip'

type Props = {
  isHideAllEnabled: boolean
  onHideAllChange: (isEnabled: boolean) => void
  isDisabled?: boolean
}

/** Chooses whether a card hides all labels or only the asked one. */
export function HideAllSwitchCell({ isHideAllEnabled, onHideAllChange, isDisabled }: Props) {
  const styles = useStyles(createStyles)
  return (
    <SwitchCell
      size="small"
      title={CoreI18n.t('ImageOcclusionBuilder_HideAllGuessOne')}
      badge={<HideAllInfoIconWithTooltip />}
      accessibilityLabel="hide-all-guess-one-switch"
      testID="hide_all"
      isDisabled={isDisabled}
      value={isHideAllEnabled}
      onValueChange={onHideAllChange}
      style={!IS_WEB && styles.cell}
    />
  )
}

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({ cell: { borderRadius: Radius.M, backgroundColor: colors.surface.surface2 } })
