import type { IconComponent } from '@core/DesignSystem/Icons/makeIcon'
import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { OnboardingV4Entrance } from './OnboardingV4Entrance'
import { OnboardingV4List } from './OnboardingV4List'

type Item<Key> = { key: Key; titleKey: CorePlainKey; icon?: IconComponent }

type Props<Key> = { items: readonly Item<Key>[]; type?: 'default' | 'check'; onSelect: (key: Key) => void }

/** The answers to a question, which appear one after another. */
export function OnboardingV4Answers<Key extends string>({ items, type, onSelect }: Props<Key>) {
  return items.map(({ key, titleKey, icon }, place) => (
    <OnboardingV4Entrance key={key} from="above" duration={400} delay={200 + 80 * place}>
      <OnboardingV4List title={CoreI18n.t(titleKey)} icon={icon} type={type} onPress={() => onSelect(key)} />
    </OnboardingV4Entrance>
  ))
}
