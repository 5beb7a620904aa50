import { type LanguageChoice, SelectionList } from '@core/Components/Common/SelectionList/SelectionList'
import { Bulletin } from '@core/DesignSystem/Bulletin/Bulletin'
import { BackButton } from '@core/DesignSystem/Buttons/BackButton/BackButton'
import { ShortcutScopeKey } from '@core/DesignSystem/KeyboardShortcuts/ShortcutScopeKey'
import { useShortcutScope } from '@core/DesignSystem/KeyboardShortcuts/useShortcutScope'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { Deck } from '@core/Models/Deck'
import { IS_ANDROID } from '@core/Platform/Flags'
import { prepareLayoutAnimation } from '@core/Platform/LayoutAnimation/prepareLayoutAnimation'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useEffect, useState } from 'react'
import { TTSLanguageSidePickers } from './TTSLanguageSidePickers'

/** Milliseconds in which the pressed row stays visible before the list closes. */
const PRESS_SEEN_TIME = 100

type Props = { isVisible: boolean; onClose: () => void; deck: Deck }

/** The languages of marked text, opened from the note editor. */
export function TTSSettingsBulletin({ isVisible, onClose, deck }: Props) {
  useShortcutScope(ShortcutScopeKey.ttsTutorial, isVisible)
  /** The side whose languages replace the pickers. */
  const [choice, setChoice] = useState<LanguageChoice>()
  const show = (next?: LanguageChoice) => {
    prepareLayoutAnimation()
    setChoice(next)
  }
  const leaveList = () => setTimeout(show, PRESS_SEEN_TIME)

  useEffect(() => {
    if (!isVisible) return
    setChoice(undefined)
    AppAnalytics.getInstance().logEvent('rte_lang_tts_open')
  }, [isVisible])

  const close = () => {
    AppAnalytics.getInstance().logEvent('rte_lang_tts_leave', {
      lang_front: deck.ttsFrontSideLanguage ?? undefined,
      lang_back: deck.ttsBackSideLanguage ?? undefined,
    })
    onClose()
  }
  return (
    <Bulletin
      isVisible={isVisible}
      onClose={close}
      isFullHeight
      // On Android the sheet's swipe would keep the list from scrolling.
      isSwipeDisabled={IS_ANDROID}
      title={choice?.title ?? CoreI18n.t('RTE_TTSSettingsBulletin_title')}
      leftItem={choice && <BackButton accessibilityLabel="back" onPress={leaveList} />}
    >
      {choice ? (
        <SelectionList
          data={choice.data}
          selectedValue={choice.selectedValue}
          onSelect={({ value }) => choice.onSelect(value)}
          handleItemPress={leaveList}
        />
      ) : (
        <TTSLanguageSidePickers deck={deck} onRequestChooseLanguage={show} />
      )}
    </Bulletin>
  )
}
