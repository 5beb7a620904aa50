import { usePreload } from '@core/Components/Common/LazyView/preloads'

const HOME = [() => import('../Home/HomeNavigator'), () => import('@app/Screens/Decks/DecksNavigator')]

/** For screens that come before the home screen at the first start. */
export const usePreloadHome = () => usePreload(HOME)
