import { clearStorage } from '@core/Storage/clearStorage'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { chooseReminder } from './reminders'

const { PushConditionHasAddedDeck: hasDeck } = SyncStorageKey
const { PushConditionLocalPushNotificationOneShown: findDeckShown } = SyncStorageKey
const { PushConditionLocalPushNotificationTwoShown: studyDeckShown } = SyncStorageKey

test.each([
  { name: 'nobody but newcomers', isFirstLaunch: false, flags: [], expected: undefined },
  { name: 'without a deck', flags: [], expected: 'findDeck' },
  { name: 'without a deck, reminded before', flags: [findDeckShown], expected: undefined },
  { name: 'with cards that nobody studied', flags: [hasDeck], expected: 'studyDeck' },
  { name: 'with an empty deck', flags: [hasDeck], numberOfCards: 0, expected: undefined },
  { name: 'somebody who has begun', flags: [hasDeck], numberOfCardsLearned: 5, expected: undefined },
  { name: 'with cards, reminded before', flags: [hasDeck, studyDeckShown], expected: undefined },
])('$name: $expected', async ({ flags, expected, name: _, ...progress }) => {
  await clearStorage()
  for (const flag of flags) SyncStorage.setBool(flag, true)
  const defaults = { isFirstLaunch: true, numberOfCards: 3, numberOfCardsLearned: 4 }
  expect(chooseReminder({ ...defaults, ...progress })).toBe(expected)
})
