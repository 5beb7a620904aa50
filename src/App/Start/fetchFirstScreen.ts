import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/**
 * Browsers get the code of what people will see first while the app is still starting. It is not run yet: the home's
 * coroutines need the stored settings.
 */
export async function fetchFirstScreen() {
  if (await SInfoStorage.getItem(SyncStorageKey.onboardingComplete)) {
    __prefetchImport('../Home/HomeNavigator')
    __prefetchImport('@app/Screens/Decks/DecksNavigator')
  } else {
    __prefetchImport('@app/Screens/Onboarding/OnboardingV4Navigator')
  }
}
