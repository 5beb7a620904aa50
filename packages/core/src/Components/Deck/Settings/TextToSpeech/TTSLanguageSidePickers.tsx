import { ActionsPopup } from '@core/Components/Common/ActionsPopup/ActionsPopup'
import { Cell } from '@core/Components/Common/Cell/Cell'
import type { LanguageChoice } from '@core/Components/Common/SelectionList/SelectionList'
import { useBoolean } from '@core/DesignSystem/Hooks/useBoolean'
import { CellSeparator } from '@core/DesignSystem/Separator/CellSeparator'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { IS_WEB } from '@core/Platform/Flags'
import { TTSUtilsService } from '@core/Services/TextToSpeech/TTSUtilsService'
import { updateDeckAction } from '@core/Store/Decks/DecksActions'
import { useRequest } from '@core/Store/Utils/useRequest'
import { toSnakeCase } from '@rules/snakeCase'

const SIDES = {
  front: {
    field: 'ttsFrontSideLanguage',
    title: 'TextToSpeech_frontSide',
    accessibilityLabel: 'tts_settings_front_side_language_cell',
  },
  back: {
    field: 'ttsBackSideLanguage',
    title: 'TextToSpeech_backSide',
    accessibilityLabel: 'tts_settings_back_side_language_cell',
  },
} as const

type SideProps = Props & { side: keyof typeof SIDES }

function SidePicker({ deck, side, onRequestChooseLanguage }: SideProps) {
  const { field, accessibilityLabel, ...texts } = SIDES[side]
  const title = CoreI18n.t(texts.title)
  const [updateDeck] = useRequest(updateDeckAction)
  const [isMenuVisible, showMenu, hideMenu] = useBoolean()

  const languages = TTSUtilsService.getSupportedLanguages()
  // The saved language may be missing here, if it was chosen on a device with other voices.
  const selected =
    languages.find(({ value }) => value === deck[field]) ?? TTSUtilsService.getDefaultLanguage()
  const select = (language: string) =>
    updateDeck({ deckId: deck.id, params: { [toSnakeCase(field)]: language } })
  const choose = () =>
    IS_WEB
      ? showMenu()
      : onRequestChooseLanguage({
          title,
          data: languages,
          selectedValue: selected?.value,
          onSelect: select,
        })

  const cell = (
    <Cell
      size="small"
      title={title}
      value={selected?.label}
      shouldShowDisclosureIndicator
      accessibilityLabel={accessibilityLabel}
      onPress={choose}
    />
  )
  if (!IS_WEB) return cell
  return (
    <ActionsPopup
      isVisible={isMenuVisible}
      onClose={hideMenu}
      popoverHorizontalAlignment="left"
      items={languages.map(({ label, value }) => ({
        accessibilityLabel: value,
        title: label,
        isSelected: value === selected?.value,
        onPress: () => select(value),
      }))}
    >
      {cell}
    </ActionsPopup>
  )
}

type Props = {
  deck: Deck
  /** Only used on phones and tablets; browsers show a menu. */
  onRequestChooseLanguage: (choice: LanguageChoice) => void
}

/** The spoken languages of a deck's sides. */
export const TTSLanguageSidePickers = (props: Props) => (
  <>
    <SidePicker side="front" {...props} />
    <CellSeparator />
    <SidePicker side="back" {...props} />
  </>
)
