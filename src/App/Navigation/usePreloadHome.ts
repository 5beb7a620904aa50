import { usePreload } from './usePreload'

const loadHome = () =>
  Promise.all([import('../Home/HomeNavigator'), import('@app/Screens/Decks/DecksNavigator')])

/** For a screen from which the app is soon entered for the first time. */
export const usePreloadHome = () => usePreload(loadHome)
