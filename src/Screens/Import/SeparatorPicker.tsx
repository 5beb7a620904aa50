import { I18n, type PlainTextKey } from '@app/Localisation/I18n'
import { InputBulletin } from '@core/Components/Common/InputBulletin/InputBulletin'
import { RadioButton } from '@core/Components/Common/RadioGroup/RadioButton'
import type { PresentableHandle } from '@core/DesignSystem/Modal/makePresentable'
import { Text } from '@core/DesignSystem/Text/Text'
import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'

type Props<Type extends string> = {
  title: string
  options: readonly { type: Type; label: PlainTextKey }[]
  selected: Type
  /** The user's own separator, kept while another one is selected. */
  customValue: string
  onSelect: (type: Type) => void
  onCustomValueChange: (value: string) => void
}

/** Chooses the separator between the sides of a card, or between cards. */
export function SeparatorPicker<Type extends string>(props: Props<Type>) {
  const { title, options, selected, customValue, onSelect } = props
  const styles = useStyles(createStyles)
  const customRef = useRef<PresentableHandle<undefined>>(null)
  return (
    <View>
      <Text style={styles.title}>{title}</Text>
      <View role="radiogroup" aria-label={title} style={styles.options}>
        {options.map(({ type, label }) => (
          <RadioButton
            key={type}
            accessibilityLabel={`separator_${type}`}
            isSelected={type === selected}
            buttonStyle={styles.option}
            onChange={() => (type === 'custom' ? customRef.current?.show() : onSelect(type))}
            label={
              <Text style={styles.label}>
                {I18n.t(label)}
                {type === 'custom' && !!customValue && <Text style={styles.custom}> {customValue}</Text>}
              </Text>
            }
          />
        ))}
      </View>
      <InputBulletin
        ref={customRef}
        title={I18n.t('CsvImport_CustomSeparator_Title')}
        placeholder={I18n.t('PasteNote_CustomSeparator_Placeholder')}
        initialValue={customValue}
        onSave={value => {
          customRef.current?.hide()
          props.onCustomValueChange(value)
        }}
      />
    </View>
  )
}

const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    title: { ...fonts.caption.medium, color: colors.text.secondary, marginBottom: Spacing.Two },
    options: { borderRadius: Radius.L, backgroundColor: colors.system.surface },
    option: { paddingHorizontal: Spacing.Four, paddingVertical: Spacing.Three },
    label: { ...fonts.paragraph.medium, color: colors.text.primary },
    custom: { color: colors.system.primary },
  })
