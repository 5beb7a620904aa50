import { Cell } from '@core/Components/Common/Cell/Cell'
import { ValueColor } from '@core/Components/Common/Cell/ValueColor'
import { Separator } from '@core/DesignSystem/Separator/Separator'
import { useTheme } from '@core/DesignSystem/Themes/useTheme'

type Props = { title: string; value: string; isFirst?: boolean }

export function StatisticsInfoCell({ title, value, isFirst = false }: Props) {
  const { colors } = useTheme()
  return (
    <>
      {!isFirst && <Separator />}
      <Cell
        accessibilityLabel={`${title.toLowerCase().replace(/\s+/g, '_')}_cell`}
        title={title}
        titleStyle={{ color: colors.text.secondary }}
        value={value}
        valueColor={ValueColor.primary}
        horizontalLayoutMode="none"
      />
    </>
  )
}
