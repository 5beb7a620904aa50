import { useIsScreenFocused } from '@core/DesignSystem/Hooks/useIsScreenFocused'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { CardSideKey } from '@core/Models/Card'
import { SpeechSynthesis } from '@core/Services/TextToSpeech/SpeechSynthesis'
import { TTS_DEFAULT_LANGUAGE_CODE } from '@core/Services/TextToSpeech/speechLanguages'
import { useCallback, useEffect, useRef } from 'react'

type Options = {
  onStart?: (side: CardSideKey) => void
  /** The side has been spoken, or was cut short. */
  onEnd?: (side: CardSideKey) => void
}

/** Speaks the sides of a card with the device's voice, for as long as the screen is in front. */
export function useTTS({ onStart, onEnd }: Options = {}) {
  const isScreenFocused = useIsScreenFocused()
  const speech = useRef<SpeechSynthesis>(null)
  const isSpeaking = useRef(false)
  const side = useRef<CardSideKey>(CardSideKey.front)
  const lastPlayedSide = useRef<CardSideKey>(null)

  const handleStart = useLatestCallback(() => {
    isSpeaking.current = true
    onStart?.(side.current)
  })
  const handleStop = useLatestCallback(() => {
    isSpeaking.current = false
    onEnd?.(side.current)
  })

  useEffect(() => {
    const current = new SpeechSynthesis(handleStart, handleStop)
    speech.current = current
    return () => {
      current.deinit()
      current.stop()
    }
  }, [handleStart, handleStop])

  const ttsStop = useCallback(() => {
    // The engine reports the end late. Until then the next card would count as a second press, and stay silent.
    isSpeaking.current = false
    speech.current?.stop()
  }, [])

  /** A side that is being spoken stops instead. */
  const ttsPlay = useCallback((nextSide: CardSideKey, text: string, language?: string | null) => {
    const wasSpeaking = isSpeaking.current && nextSide === lastPlayedSide.current
    speech.current?.stop()
    if (wasSpeaking) return
    side.current = nextSide
    lastPlayedSide.current = nextSide
    speech.current?.speak(language ?? TTS_DEFAULT_LANGUAGE_CODE, text)
  }, [])

  useEffect(() => {
    if (!isScreenFocused) ttsStop()
  }, [isScreenFocused, ttsStop])

  return { ttsPlay, ttsStop }
}
