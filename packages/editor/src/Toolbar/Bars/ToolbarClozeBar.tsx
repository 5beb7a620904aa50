import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { createStyles } from '../createStyles'
import { ToolbarItemBase } from '../Items/ToolbarItemBase'
import type { BarProps } from './BarProps'
import { useClozeItems } from './useClozeItems'

/** Gives the cloze at the caret another number, or removes the cloze. */
export function ToolbarClozeBar({ editorRef, state, isDisabled }: BarProps & { isDisabled: boolean }) {
  const styles = useStyles(createStyles)
  const current = Number(state?.cloze.number ?? 0)

  const press = (number: number) => {
    if (number === current) editorRef.current?.unformat('cloze')
    else editorRef.current?.format('cloze', { number })
  }
  return useClozeItems(state).map(number => (
    <ToolbarItemBase
      key={number}
      action={`cloze_${number}`}
      withText
      isActive={number === current}
      isDisabled={isDisabled}
      onPress={() => press(number)}
    >
      <Text
        maxFontSizeMultiplier={1.4}
        style={[styles.itemText, number === current && styles.itemTextActive]}
      >
        {CoreI18n.t('Toolbar_ClozeAction', { index: number })}
      </Text>
    </ToolbarItemBase>
  ))
}
