import { useTrackAppLaunchStore } from '@app/App/Navigation/useTrackAppLaunchStore'
import { I18n } from '@app/Localisation/I18n'
import { Config } from '@core/Config/Config'
import { useAppState } from '@core/DesignSystem/Hooks/useAppState'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { IS_WEB } from '@core/Platform/Flags'
import { openURL } from '@core/Services/Links/openURL'
import { chooseReminder, inBackground, Reminders } from '@core/Services/Reminders/reminders'
import type { AppState } from '@core/Store/AppState'
import { selectUserId } from '@core/Store/Auth/AuthSelectors'
import { selectDecks } from '@core/Store/Decks/DecksSelectors'
import { CardsCounter } from '@core/Store/Learning/CardsCounter'
import { getUserDeviceTokenAction } from '@core/Store/PushNotifications/PushNotificationsSaga'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useLinkTo } from '@react-navigation/native'
import { useEffect } from 'react'
import { useStore } from 'react-redux'

const TEXTS = {
  findDeck: { title: 'LocalPushNotificationOneTitle', body: 'LocalPushNotificationOneSubtitle' },
  studyDeck: { title: 'LocalPushNotificationTwoTitle', body: 'LocalPushNotificationTwoSubtitle' },
} as const

/** Milliseconds, so that no question interrupts the first look at the decks. */
const REGISTRATION_DELAY = 3000

function remind(state: AppState) {
  const name = chooseReminder({
    isFirstLaunch: useTrackAppLaunchStore.getState().isFirstTime,
    numberOfCards: selectDecks(state).reduce((sum, deck) => sum + deck.totalCardsCount, 0),
    numberOfCardsLearned: CardsCounter.getTotalCardsLearned(),
  })
  if (!name || !Reminders.checkIsEnabled()) return
  const { title, body } = TEXTS[name]
  const url = `${Config.deepLinking.prefixes.appScheme}decks`
  inBackground(Reminders.schedule(name, { title: I18n.t(title), body: I18n.t(body) }, url))
}

/** On phones, reminds users once if they leave without having started, and enables messages from the service. */
export function useReminders() {
  const store = useStore<AppState>()
  const appState = useAppState()
  const userId = useAppSelector(selectUserId)
  const linkTo = useLinkTo()

  const openLink = useLatestCallback((url: string) => {
    const { appScheme } = Config.deepLinking.prefixes
    if (url.startsWith(appScheme)) linkTo(`/${url.slice(appScheme.length)}`)
    else openURL(url)
  })
  useEffect(() => (IS_WEB ? undefined : Reminders.listen(openLink)), [openLink])

  useEffect(() => {
    if (IS_WEB) return
    if (appState === 'active') inBackground(Reminders.withdraw())
    else remind(store.getState())
  }, [appState, store])

  useEffect(() => {
    if (IS_WEB || userId === undefined) return
    const timer = setTimeout(() => store.dispatch(getUserDeviceTokenAction()), REGISTRATION_DELAY)
    return () => clearTimeout(timer)
  }, [userId, store])
}
