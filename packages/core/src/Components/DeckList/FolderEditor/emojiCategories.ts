import { makeIcon } from '@core/DesignSystem/Icons/makeIcon'
import Apple from 'lucide-react-native/icons/apple'
import Cat from 'lucide-react-native/icons/cat'
import Flag from 'lucide-react-native/icons/flag'
import Lightbulb from 'lucide-react-native/icons/lightbulb'
import Plane from 'lucide-react-native/icons/plane'
import Smile from 'lucide-react-native/icons/smile'
import Volleyball from 'lucide-react-native/icons/volleyball'
import emojis from './emojis.generated.json'
import type { EmojiWords } from './loadEmojiWords'

const groups: Partial<Record<string, string[][]>> = emojis

/** In the order of the tabs. */
export const EMOJI_TABS = [
  {
    key: '[emotion, people]',
    icon: makeIcon(Smile),
    name: 'EmojiPicker_Category_people',
    groups: ['smileys-emotion', 'people-body'],
  },
  {
    key: 'Animals & Nature',
    icon: makeIcon(Cat),
    name: 'EmojiPicker_Category_animals',
    groups: ['animals-nature'],
  },
  { key: 'Food & Drink', icon: makeIcon(Apple), name: 'EmojiPicker_Category_food', groups: ['food-drink'] },
  {
    key: 'Activities',
    icon: makeIcon(Volleyball),
    name: 'EmojiPicker_Category_activities',
    groups: ['activities'],
  },
  {
    key: 'Travel & Places',
    icon: makeIcon(Plane),
    name: 'EmojiPicker_Category_travel',
    groups: ['travel-places'],
  },
  { key: 'Objects', icon: makeIcon(Lightbulb), name: 'EmojiPicker_Category_objects', groups: ['objects'] },
  { key: 'Flags', icon: makeIcon(Flag), name: 'EmojiPicker_Category_flags', groups: ['flags'] },
] as const

export type EmojiCategory = (typeof EMOJI_TABS)[number]['key']
export const EMOJI_PICKER_DEFAULT_CATEGORY: EmojiCategory = '[emotion, people]'

/**
 * The emojis of a category. A search covers all categories and finds the emojis whose search words, in English or in
 * the user's language, begin with the typed ones.
 */
export function findEmojis(
  category: EmojiCategory,
  searchQuery: string,
  ownWords: EmojiWords = {},
): string[] {
  const words = searchQuery.toLowerCase().split(' ').filter(Boolean)
  const tabs = words.length > 0 ? EMOJI_TABS : EMOJI_TABS.filter(({ key }) => key === category)
  return tabs
    .flatMap(tab => tab.groups.flatMap(name => groups[name] ?? []))
    .filter(([emoji = '', keywords = '']) => {
      const known = ` ${keywords} ${ownWords[emoji] ?? ''}`
      return words.every(word => known.includes(` ${word}`))
    })
    .flatMap(([emoji]) => emoji ?? [])
}
