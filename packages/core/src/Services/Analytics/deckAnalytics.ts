import type { Deck } from '@core/Models/Deck'
import { AlgorithmPreset } from '@core/Models/DeckEnums'
import type { Folder } from '@core/Models/Folder'

/** The editor's tools under their analytics names, in the fixed order for events. */
export const RICH_TOOL_ORDER: readonly string[] = [
  'ai_template',
  'bulleted_list',
  'image',
  'bold',
  'numbered_list',
  'underline',
  'canvas',
  'font-color',
  'italic',
  'cloze',
  'highlight',
  'subscript',
  'header',
  'superscript',
  'image_occlusion',
  'tts',
  'strikethrough',
  'link',
  'latex',
  'code',
  'math',
  'fill_in_the_black',
  'scan_text',
]

const ALGORITHM_NAMES: Partial<Record<string, string>> = {
  [AlgorithmPreset.general]: 'spaced_repetition',
  [AlgorithmPreset.speedLearning]: 'fast_review',
  [AlgorithmPreset.languages]: 'language_learning',
  [AlgorithmPreset.medical]: 'medical_learning',
  [AlgorithmPreset.custom]: 'custom',
}

type NamedFolder = Pick<Folder, 'id' | 'name'>

export const algorithmPresetToLearningAlgorithm = (preset: string) => ALGORITHM_NAMES[preset]

/** Keeps each known tool once. */
export const sortAndDedupeRichTools = (tools: readonly string[]) =>
  RICH_TOOL_ORDER.filter(tool => tools.includes(tool))

export const buildDeckAppliedRichTools = <Note>(
  notes: readonly Note[],
  getTools: (note: Note) => readonly string[],
) => sortAndDedupeRichTools(notes.flatMap(getTools))

export function buildDeckLocation({ folderId }: Pick<Deck, 'folderId'>, folders: readonly NamedFolder[]) {
  const folder = folderId ? folders.find(({ id }) => id === folderId) : undefined
  return folder ? `home/${folder.name}` : 'home'
}

/** Archived decks have these fields too. */
type DescribedDeck = Pick<
  Deck,
  'algorithmPreset' | 'folderId' | 'totalCardsCount' | 'ttsWholeCardPronunciation' | 'sharingEnabled'
>

/** The properties of all events about a deck. */
export const buildBaseDeckAnalyticsData = (
  deck: DescribedDeck,
  folders: readonly NamedFolder[],
  appliedRichTools: readonly string[] = [],
) => ({
  algorithm: algorithmPresetToLearningAlgorithm(deck.algorithmPreset),
  location: buildDeckLocation(deck, folders),
  number_of_cards: deck.totalCardsCount,
  tts_option: deck.ttsWholeCardPronunciation,
  applied_rich_tool: appliedRichTools,
  sharing_option: deck.sharingEnabled,
})
