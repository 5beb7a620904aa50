import { ReminderOnIcon } from '@core/DesignSystem/Icons/Glyphs'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import type { GalleryPage } from '@core/Gallery/types'
import { useState } from 'react'
import { GroupedSectionView } from '../GroupedSectionView/GroupedSectionView'
import { Cell } from './Cell'
import { OnOffValueCell } from './OnOffValueCell'
import { SwitchCell } from './SwitchCell'
import { ValueColor } from './ValueColor'

const press = () => {}

function Switches() {
  const [isOn, setIsOn] = useState(true)
  return (
    <GroupedSectionView>
      <SwitchCell title="Daily reminder" subtitle="At 19:00" value={isOn} onValueChange={setIsOn} />
      <SwitchCell title="Sounds" value={!isOn} onValueChange={value => setIsOn(!value)} />
      <SwitchCell title="Not for guests" value={false} onValueChange={setIsOn} isDisabled />
    </GroupedSectionView>
  )
}

export const page: GalleryPage = {
  title: 'Cells',
  states: [
    {
      name: 'settings',
      render: () => (
        <GroupedSectionView>
          <Cell title="Language" value="English" shouldShowDisclosureIndicator isPressable onPress={press} />
          <CellSeparator />
          <Cell
            title="Reminders"
            icon={ReminderOnIcon}
            value="19:00"
            valueColor={ValueColor.gray}
            isPressable
            onPress={press}
          />
          <CellSeparator />
          <OnOffValueCell title="Offline study" isOn isPressable onPress={press} />
          <OnOffValueCell title="Haptics" isOn={false} isPressable onPress={press} />
          <Cell title="Syncing" isValueLoading value="3 of 12" onPress={press} />
          <Cell title="Delete account" isDestructive isPressable onPress={press} />
          <Cell title="Disabled" value="Guest" isDisabled />
        </GroupedSectionView>
      ),
    },
    {
      name: 'long texts',
      render: () => (
        <GroupedSectionView>
          <Cell
            title="A title so long that it has to go on in a second line on a phone"
            subtitle="And an explanation under it that also needs more room than there is"
            value="A long value at the right"
            shouldShowDisclosureIndicator
            onPress={press}
          />
        </GroupedSectionView>
      ),
    },
    { name: 'switches', render: () => <Switches /> },
    {
      name: 'with a shadow',
      render: () => <Cell title="On its own" withShadow isSelected onPress={press} />,
    },
  ],
}
