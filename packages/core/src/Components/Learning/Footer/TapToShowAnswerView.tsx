import { Button } from '@core/DesignSystem/Buttons/Button/Button'
import { useIsTablet } from '@core/DesignSystem/Hooks/useIsTablet'
import { ShortcutType } from '@core/DesignSystem/KeyboardShortcuts/ShortcutType'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { IS_WEB } from '@core/Platform/Flags'
import { View } from 'react-native'

const WIDTH = { tablet: 300, other: 250 }

export function TapToShowAnswerView({ onPress }: { onPress: () => void }) {
  const width = useIsTablet() ? WIDTH.tablet : WIDTH.other
  return (
    <View style={{ flexShrink: 1 }}>
      <Button
        type={IS_WEB ? 'accent' : 'secondaryLight'}
        title={CoreI18n.t('Learning_tapToShowAnswer')}
        accessibilityLabel="learning_tap_to_show_answer_button"
        shortcutType={ShortcutType.Flip}
        isNativeShortcutEnabled
        onPress={onPress}
        style={{
          width,
          maxWidth: '100%',
          // Small screens have no room beside the text.
          ...(IS_WEB
            ? { paddingHorizontal: Spacing.Two }
            : { paddingHorizontal: 0, backgroundColor: 'transparent' }),
        }}
      />
    </View>
  )
}
