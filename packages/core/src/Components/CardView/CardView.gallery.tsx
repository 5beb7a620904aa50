import type { GalleryPage } from '@core/Gallery/types'
import { Sample } from './Gallery/Sample'
import { SAMPLE_CARDS, SAMPLE_SPEECH } from './Gallery/sampleCards'

const SPEECH = { ttsMap: SAMPLE_SPEECH, frontTTS: 'Say it', backTTS: 'good morning' }
const PRESET = {
  fontFamily: 'merriWeather',
  fontSize: 18,
  fontAlignment: 'left',
  separatorThickness: 3,
} as const

export const page: GalleryPage = {
  title: 'CardView',
  states: [
    ...Object.entries(SAMPLE_CARDS).map(([name, card]) => ({
      name,
      render: () => <Sample {...card} {...(name === 'speech' && SPEECH)} />,
    })),
    { name: 'a preset of its own', render: () => <Sample {...SAMPLE_CARDS.text} cardPreset={PRESET} /> },
  ],
}
