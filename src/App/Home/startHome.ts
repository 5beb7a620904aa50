import '@app/Localisation/laterTexts'
import { runHomeSagas } from '@core/Store/homeSagas'

// Runs at import and not at the first render, since the home screens request decks as soon as they mount.
runHomeSagas()
