import { usePreload } from './usePreload'

const loadHome = () =>
  Promise.all([import('../Home/HomeNavigator'), import('@app/Screens/Decks/DecksNavigator')])

/** For screens that come before the home screen at the first start. */
export const usePreloadHome = () => usePreload(loadHome)
