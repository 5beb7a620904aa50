import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { TouchableIcon } from '@core/DesignSystem/Buttons/TouchableIcon/TouchableIcon'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { useSafeAreaInsets } from '@core/DesignSystem/Hooks/useSafeAreaInsets'
import { ViewerClosedIcon, ViewerIcon } from '@core/DesignSystem/Icons/ControlGlyphs'
import { AIIcon, MoreIcon } from '@core/DesignSystem/Icons/Glyphs'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { HideAllBulletin } from './HideAllBulletin'
import { HideAllSwitchCell } from './HideAllSwitchCell'

type Props = {
  isPreviewEnabled: boolean
  onPreviewPress: () => void
  isHideAllEnabled: boolean
  onHideAllChange: (isEnabled: boolean) => void
  onAIPress: () => void
  /** True once the labels have been detected. */
  isAIDisabled: boolean
  isAllActionsDisabled: boolean
}

/** The actions for all masks, below the picture. */
export function IOFooter(props: Props) {
  const { isPreviewEnabled, isHideAllEnabled, onHideAllChange, isAllActionsDisabled } = props
  const styles = useStyles(createStyles)
  const isTablet = useIsTablet()
  const { bottom } = useSafeAreaInsets()
  const hasRoomForSwitch = useWindowDimensions().width >= MIN_WIDTH_FOR_SWITCH && IS_WEB
  const [isModeVisible, showMode, hideMode] = useBoolean()

  return (
    <View
      style={[
        styles.footer,
        isTablet
          ? [styles.floating, { marginBottom: bottom + Spacing.Three }]
          : { height: FOOTER_HEIGHT + bottom, paddingBottom: bottom },
      ]}
    >
      <TouchableIcon
        icon={isPreviewEnabled ? ViewerClosedIcon : ViewerIcon}
        accessibilityLabel="preview-masks"
        spokenName={CoreI18n.t('Spoken_Preview')}
        aria-pressed={isPreviewEnabled}
        isDisabled={isAllActionsDisabled}
        onPress={props.onPreviewPress}
      />
      <View style={styles.middle}>
        <Button
          type="ai"
          size="small"
          shape="rounded"
          icon={AIIcon}
          title={CoreI18n.t('ImageOcclusionBuilder_AIButton')}
          accessibilityLabel="ai-image-occlusion"
          isDisabled={props.isAIDisabled || isAllActionsDisabled}
          style={styles.aiButton}
          onPress={props.onAIPress}
        />
      </View>
      {hasRoomForSwitch ? (
        <HideAllSwitchCell
          isHideAllEnabled={isHideAllEnabled}
          onHideAllChange={onHideAllChange}
          isDisabled={isAllActionsDisabled}
        />
      ) : (
        <>
          <TouchableIcon
            icon={MoreIcon}
            accessibilityLabel="hide-all-guess-one-toggler"
            spokenName={CoreI18n.t('ImageOcclusionBuilder_HideAllGuessOne')}
            isDisabled={isAllActionsDisabled}
            onPress={showMode}
          />
          <HideAllBulletin
            isVisible={isModeVisible}
            onClose={hideMode}
            isHideAllEnabled={isHideAllEnabled}
            onHideAllChange={onHideAllChange}
          />
        </>
      )}
    </View>
  )
}

/** The window's width in points. In narrower ones the switch would cover the button beside it. */
const MIN_WIDTH_FOR_SWITCH = 740

const FOOTER_HEIGHT = IS_WEB ? 58 : 60

const createStyles = ({ colors }: StyleContext) =>
  StyleSheet.create({
    footer: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.Four,
      paddingHorizontal: Spacing.Four,
      borderTopWidth: 1,
      borderColor: colors.elements.outline,
      backgroundColor: colors.system.surface,
    },
    floating: {
      alignSelf: 'center',
      width: 375,
      height: FOOTER_HEIGHT,
      borderWidth: 1,
      borderRadius: Radius.Full,
    },
    middle: { flex: 1 },
    aiButton: { alignSelf: IS_WEB ? 'flex-start' : 'center' },
  })
