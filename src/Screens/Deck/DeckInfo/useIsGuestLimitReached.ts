import { Config } from '@core/Config/Config'
import { useRemoteConfigNumber } from '@core/Services/RemoteConfig/useRemoteConfigValue'
import {
  selectUserIsGuest,
  selectUserNumberOfCardsCreated,
  selectUserNumberOfCardsStudied,
} from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'

/** Guests can create and study a limited number of cards before they need an account. */
export function useIsGuestLimitReached(): boolean {
  const maxCreated = useRemoteConfigNumber('guestLimitCardsCreated')
  const maxStudied = useRemoteConfigNumber('guestLimitCardsStudied')
  // Selected as a whole: each grade changes the counters, and would render the deck with its list again.
  return useAppSelector(
    state =>
      selectUserIsGuest(state) &&
      !Config.isDebug &&
      ((selectUserNumberOfCardsCreated(state) ?? 0) >= maxCreated ||
        (selectUserNumberOfCardsStudied(state) ?? 0) >= maxStudied),
  )
}
