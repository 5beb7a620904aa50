import { SelectableCell } from '@core/Components/Common/SelectableCell/SelectableCell'
import { Text } from '@core/DesignSystem/Text/Text'
import { useStyles } from '@core/DesignSystem/Themes/useStyles'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { View } from 'react-native'
import { createStyles } from './createStyles'

type Props<Key extends string> = {
  title: string
  items: readonly { filterKey: Key; titleKey: CorePlainKey }[]
  selectedKeys: readonly Key[]
  onChange: (selectedKeys: Key[]) => void
}

export function NotesFiltersCategory<Key extends string>(props: Props<Key>) {
  const { title, items, selectedKeys, onChange } = props
  const styles = useStyles(createStyles)

  const toggle = (key: Key) =>
    onChange(
      selectedKeys.includes(key) ? selectedKeys.filter(other => other !== key) : [...selectedKeys, key],
    )

  return (
    <View style={styles.category} role="group" aria-label={title}>
      <Text style={styles.categoryTitle}>{title}</Text>
      {items.map(({ filterKey, titleKey }) => (
        <SelectableCell
          key={filterKey}
          type="multi_select"
          testID={`notes_filter_${CoreI18n.t(titleKey)}`}
          title={CoreI18n.t(titleKey)}
          value={filterKey}
          style={styles.item}
          isSelected={selectedKeys.includes(filterKey)}
          onPress={toggle}
        />
      ))}
    </View>
  )
}
