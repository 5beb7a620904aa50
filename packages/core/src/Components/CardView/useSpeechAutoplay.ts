import type { CardSideKey } from '@core/Models/Card'
import { useEffect, useRef } from 'react'
import type { CardPage } from '../CardPage/HTMLView/types'

type Options = {
  cardId: string | number
  shouldAutoplay: boolean
  shownPage: CardPage | undefined
  side: CardSideKey
  isAnswer: boolean
  isSpeechEnabled: boolean
  /** True for sides without clips. */
  isSpokenByDevice: boolean
  speakSide: (side: CardSideKey) => void
  playClips: (side: CardSideKey) => void
}

const createKeys = (isSet: boolean) => ({ question: isSet, answer: isSet })

/** The question and the answer of a card speak once by themselves, when their page becomes visible. */
export function useSpeechAutoplay(options: Options) {
  const { cardId, shouldAutoplay, shownPage, side, isSpeechEnabled, isSpokenByDevice } = options
  const { speakSide, playClips } = options
  const key = options.isAnswer ? 'answer' : 'question'
  const keys = useRef(createKeys(shouldAutoplay))
  const keysCardId = useRef(cardId)
  const triedPage = useRef<CardPage>(undefined)

  useEffect(() => {
    if (keysCardId.current !== cardId) {
      keysCardId.current = cardId
      keys.current = createKeys(shouldAutoplay)
      triedPage.current = undefined
    }
    if (!shownPage || triedPage.current === shownPage || !isSpeechEnabled || !keys.current[key]) return

    triedPage.current = shownPage
    if (isSpokenByDevice) {
      keys.current[key] = false
      speakSide(side)
    } else {
      playClips(side)
    }
  }, [cardId, shouldAutoplay, shownPage, key, side, isSpeechEnabled, isSpokenByDevice, speakSide, playClips])

  return {
    /** Clips count as spoken only when they have played to their end. */
    finishSide: (finishedSide: CardSideKey) => {
      if (finishedSide === side) keys.current[key] = false
    },
    resetTTSAutoplayKeys: () => {
      keys.current = createKeys(shouldAutoplay)
    },
  }
}
