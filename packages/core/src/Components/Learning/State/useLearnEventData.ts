import { useMount } from '@core/DesignSystem/Hooks/useMount'
import type { Deck } from '@core/Models/Deck'
import { DateService } from '@core/Services/Dates/DateService'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { getLearnDeckType } from '@core/Store/Decks/Rules/getLearnDeckType'
import { useState } from 'react'
import type { LearnEventData } from './LearnEventData'

function getTimeSinceLastSession() {
  const lastStart = SyncStorage.getNumber(SyncStorageKey.LastLearnSessionTimestamp)
  if (!(lastStart > 0)) {
    return { same_day_learning: false, days_since_last_learn: -1, hours_since_last_learn: -1 }
  }
  const date = DateService.getDate(lastStart)
  const { days = 0, hours = 0 } = DateService.getDiff(date, ['days', 'hours'])
  return {
    same_day_learning: DateService.isToday(date),
    // Differences to a past date are negative.
    days_since_last_learn: Math.abs(days),
    hours_since_last_learn: Math.abs(hours),
  }
}

/** Read once, at the start of the session, since the session itself then becomes the last one. */
export function useLearnEventData(deck: Deck): LearnEventData {
  const [data] = useState(() => ({
    deck_type: getLearnDeckType(deck),
    deck_source: deck.source,
    type: deck.algorithmType,
    hour_of_day: DateService.getHourOfDay(),
    preset_id: deck.cardPresetId,
    ...getTimeSinceLastSession(),
  }))
  useMount(() => {
    SyncStorage.setNumber(SyncStorageKey.LastLearnSessionTimestamp, DateService.getDateUnix())
  })
  return data
}
