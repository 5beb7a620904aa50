import type { CardSideKey } from '@core/Models/Card'
import { SIDE_IDS, TEXT_TO_SPEECH_ICON_CLASS_NAME, TEXT_TO_SPEECH_PAUSE_CLASS_NAME } from '../classNames'
import type { CardPageSettings } from './CardPageSettings'
import { addMessageListener, type Sender, stopSounds, whenHidden } from './channel'
import { createClipPlayer } from './createClipPlayer'
import { makeButton } from './makeButton'

type Side = {
  key: CardSideKey
  ids: (typeof SIDE_IDS)[keyof typeof SIDE_IDS]
  clickAction: 'ttsFrontSideClicked' | 'ttsBackSideClicked'
}

const SIDES = {
  front: { key: 'front_side', ids: SIDE_IDS.front, clickAction: 'ttsFrontSideClicked' },
  back: { key: 'back_side', ids: SIDE_IDS.back, clickAction: 'ttsBackSideClicked' },
} as const satisfies Record<string, Side>

export function bindSpeechButtons({ speech, icons, names }: CardPageSettings, send: Sender) {
  const bind = ({ key, ids, clickAction }: Side, side: CardPageSettings['speech']['front']) => {
    const button = document.getElementById(ids.speech)
    if (!button || side.by === 'nobody') return

    const show = (isSpeaking: boolean) => {
      const icon = button.querySelector<HTMLImageElement>(`.${TEXT_TO_SPEECH_ICON_CLASS_NAME}`)
      if (icon) icon.src = isSpeaking ? icons.pause : icons.play
      button.classList.toggle(TEXT_TO_SPEECH_PAUSE_CLASS_NAME, isSpeaking)
    }

    if (side.by === 'device') {
      makeButton(button, names.listen, isUser => {
        if (!isUser) return
        stopSounds()
        send({ action: clickAction })
      })
      addMessageListener(message => {
        if (message.action === 'tts_started') show(message.value === key)
        if (message.action === 'tts_finished' && message.value === key) show(false)
      })
      return
    }

    const player = createClipPlayer({
      clips: side.clips,
      marks: document.querySelectorAll(`#${ids.content} tts`),
      onStop: isComplete => {
        show(false)
        if (isComplete) send({ action: 'aiTTSFinished', value: key })
      },
    })
    whenHidden(player.stop)
    const start = () => {
      show(true)
      player.start()
    }
    makeButton(button, names.listen, isUser => {
      const isActive = player.checkIsActive()
      stopSounds()
      if (isUser) send({ action: 'ttsStop' })
      if (!isActive) start()
    })
    addMessageListener(message => {
      if (message.action === 'stopAudio') player.stop()
      if (message.action === 'ai_tts_play' && message.value === key) start()
    })
  }

  bind(SIDES.front, speech.front)
  bind(SIDES.back, speech.back)
}
