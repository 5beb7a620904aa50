import { Config } from '@core/Config/Config'
import { useRemoteConfigNumber } from '@core/Services/RemoteConfig/useRemoteConfigValue'
import { selectUser } from '@core/Store/Auth/AuthSelectors'
import { useIsUserGuest } from '@core/Store/Auth/hooks/useIsUserGuest'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

/** Guests can create and study a limited number of cards before they need an account. */
export function useIsGuestLimitReached(): boolean {
  const isGuest = useIsUserGuest()
  const counters = useAppSelector(selectUser)?.statsCounters
  const maxCreated = useRemoteConfigNumber('guestLimitCardsCreated')
  const maxStudied = useRemoteConfigNumber('guestLimitCardsStudied')
  if (!isGuest || Config.isDebug) return false
  return (counters?.cardsCreated ?? 0) >= maxCreated || (counters?.cardsStudied ?? 0) >= maxStudied
}
