import { CardSideKey } from '@core/Models/Card'
import { useEffect, useRef } from 'react'
import type { CardPage } from '../CardPage/HTMLView/types'

type Options = {
  cardId: string | number
  shouldAutoplay: boolean
  shownPage: CardPage | undefined
  side: CardSideKey
  isSpeechEnabled: boolean
  /** True for sides without clips. */
  isSpokenByDevice: boolean
  speakSide: (side: CardSideKey) => void
  playClips: (side: CardSideKey) => void
}

const createKeys = (isSet: boolean) => ({ [CardSideKey.front]: isSet, [CardSideKey.back]: isSet })

/** Each side of a card speaks once by itself, when its page becomes visible. */
export function useSpeechAutoplay(options: Options) {
  const { cardId, shouldAutoplay, shownPage, side, isSpeechEnabled, isSpokenByDevice } = options
  const { speakSide, playClips } = options
  const keys = useRef(createKeys(shouldAutoplay))
  const keysCardId = useRef(cardId)
  const triedPage = useRef<CardPage>(undefined)

  useEffect(() => {
    if (keysCardId.current !== cardId) {
      keysCardId.current = cardId
      keys.current = createKeys(shouldAutoplay)
      triedPage.current = undefined
    }
    if (!shownPage || triedPage.current === shownPage || !isSpeechEnabled || !keys.current[side]) return

    triedPage.current = shownPage
    if (isSpokenByDevice) {
      keys.current[side] = false
      speakSide(side)
    } else {
      playClips(side)
    }
  }, [cardId, shouldAutoplay, shownPage, side, isSpeechEnabled, isSpokenByDevice, speakSide, playClips])

  return {
    /** Clips count as spoken only when they have played to their end. */
    finishSide: (finishedSide: CardSideKey) => {
      keys.current[finishedSide] = false
    },
    resetTTSAutoplayKeys: () => {
      keys.current = createKeys(shouldAutoplay)
    },
  }
}
