import type { WrappedData } from '@core/Models/WrappedData'
import type { ComponentType } from 'react'
import { Story2, Story2a, Story2b } from './Pages/cards'
import { Story6, Story6a, Story7, Story7a } from './Pages/closing'
import { Story3, Story3a, Story3b } from './Pages/consistency'
import { Story4, Story5, Story5a } from './Pages/favourites'
import { Story1, Story1a } from './Pages/opening'
import type { StoryPageProps } from './StoryPage'

/** Times are in milliseconds since the page was shown. */
export type Slide = {
  Page: ComponentType<StoryPageProps>
  duration: number
  /** The time span in which the page can be shared. */
  sharedFrom?: number
  sharedUntil?: number
  /** From this time on the page is dark and its controls are light. */
  darkFrom?: number
}

/** Incomplete data is still shown, without the pages that need the missing parts. */
export function createSlides(data: Partial<WrappedData> = {}): Slide[] {
  const { mostProductiveDay, mostProductiveDecks, mostChallengedCard } = data
  const decks: Slide[] = [
    { Page: Story5, duration: 4000 },
    { Page: Story5a, duration: 6500, sharedFrom: 0, sharedUntil: 4700 },
  ]
  return [
    // The title, then the days since the sign-up.
    { Page: Story1, duration: 3000 },
    { Page: Story1a, duration: 6500, sharedFrom: 0, sharedUntil: 6000 },
    // A card: created cards on its front, studied ones on its back.
    { Page: Story2, duration: 4000 },
    { Page: Story2a, duration: 4000 },
    { Page: Story2b, duration: 7000, sharedFrom: 2500, sharedUntil: 6500 },
    // Studied days, then the longest streak.
    { Page: Story3, duration: 5000 },
    { Page: Story3a, duration: 6000 },
    { Page: Story3b, duration: 8000, sharedFrom: 0, sharedUntil: 6000 },
    // The best day, the best decks and the most difficult card.
    ...(mostProductiveDay ? [{ Page: Story4, duration: 9000, sharedFrom: 4400, sharedUntil: 8400 }] : []),
    ...(mostProductiveDecks?.length ? decks : []),
    ...(mostChallengedCard ? [{ Page: Story6, duration: 11000, sharedFrom: 4100, sharedUntil: 9700 }] : []),
    // Night falls, then the summary of the year.
    { Page: Story6a, duration: 6000, darkFrom: 4800 },
    { Page: Story7, duration: 4000, darkFrom: 0 },
    { Page: Story7a, duration: 8000, sharedFrom: 1500, darkFrom: 0 },
  ]
}
